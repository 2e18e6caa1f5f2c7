package com.tavrel.captain.device.push

import androidx.lifecycle.Lifecycle
import androidx.lifecycle.ProcessLifecycleOwner
import com.google.firebase.messaging.RemoteMessage
import expo.modules.notifications.service.ExpoFirebaseMessagingService
import java.util.UUID

/** Receives what Firebase delivers, whether the application runs or not. */
class MessagingService : ExpoFirebaseMessagingService() {
  override fun onMessageReceived(remoteMessage: RemoteMessage) {
    val data = remoteMessage.data
    val notice = PhonePush.of(this).receive(data, System.currentTimeMillis()) ?: return
    val address = data.filterKeys { it in setOf("app_scope", "binding_id", "url") }
    if (isInForeground()) super.onMessageReceived(withoutTexts(address))
    else NoticeBoard(this).show(notice, address, remoteMessage.messageId ?: UUID.randomUUID().toString())
  }

  private fun isInForeground() =
    ProcessLifecycleOwner.get().lifecycle.currentState.isAtLeast(Lifecycle.State.RESUMED)

  // The notifications package would show the texts by itself if the captain left the application just now.
  private fun withoutTexts(address: Map<String, String>) =
    RemoteMessage.Builder("captain").setData(address).build()
}
