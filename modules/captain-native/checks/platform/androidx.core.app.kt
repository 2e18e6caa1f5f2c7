package androidx.core.app

import android.app.Notification
import android.app.PendingIntent
import android.content.Context

class NotificationChannelCompat {
  class Builder(id: String, importance: Int) {
    fun setName(name: CharSequence?): Builder = TODO()
    fun setVibrationEnabled(vibrationEnabled: Boolean): Builder = TODO()
    fun setVibrationPattern(vibrationPattern: LongArray?): Builder = TODO()
    fun setLightsEnabled(lightsEnabled: Boolean): Builder = TODO()
    fun setLightColor(lightColor: Int): Builder = TODO()
    fun build(): NotificationChannelCompat = TODO()
  }
}

class NotificationCompat {
  abstract class Style

  class BigTextStyle : Style() {
    fun bigText(text: CharSequence?): BigTextStyle = TODO()
  }

  class Builder(context: Context, channelId: String) {
    fun setSmallIcon(icon: Int): Builder = TODO()
    fun setContentTitle(title: CharSequence?): Builder = TODO()
    fun setContentText(text: CharSequence?): Builder = TODO()
    fun setStyle(style: Style?): Builder = TODO()
    fun setContentIntent(intent: PendingIntent?): Builder = TODO()
    fun setAutoCancel(autoCancel: Boolean): Builder = TODO()
    fun setPriority(priority: Int): Builder = TODO()
    fun setVibrate(pattern: LongArray?): Builder = TODO()
    fun setLights(argb: Int, onMs: Int, offMs: Int): Builder = TODO()
    fun build(): Notification = TODO()
  }

  companion object {
    const val PRIORITY_HIGH = 1
  }
}

class NotificationManagerCompat {
  fun createNotificationChannel(channel: NotificationChannelCompat): Unit = TODO()
  fun notify(tag: String?, id: Int, notification: Notification): Unit = TODO()

  companion object {
    const val IMPORTANCE_HIGH = 4
    fun from(context: Context): NotificationManagerCompat = TODO()
  }
}
