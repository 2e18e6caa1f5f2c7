package expo.modules.notifications.service

import android.content.Context
import com.google.firebase.messaging.RemoteMessage

abstract class ExpoFirebaseMessagingService : Context() {
  open fun onMessageReceived(remoteMessage: RemoteMessage): Unit = TODO()
}
