package android.app

import android.content.Context
import android.content.Intent

abstract class Activity {
  abstract val intent: Intent?
}

class Notification

class PendingIntent {
  companion object {
    const val FLAG_UPDATE_CURRENT = 1 shl 27
    const val FLAG_IMMUTABLE = 1 shl 26
    fun getActivity(context: Context, requestCode: Int, intent: Intent, flags: Int): PendingIntent = TODO()
  }
}
