package com.tavrel.captain.device.push

import android.app.PendingIntent
import android.content.Context
import android.content.Intent
import androidx.core.app.NotificationChannelCompat
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import com.tavrel.captain.device.R

private const val CHANNEL = "delivery_updates"
private const val LIGHT = 0xff2563eb.toInt()
private val vibration = longArrayOf(0, 250, 150, 250)

/** The phone's own list of notifications. */
internal class NoticeBoard(private val context: Context) {
  private val manager = NotificationManagerCompat.from(context)

  /** `id` tells this message from others; `address` says what a tap opens. */
  fun show(notice: Notice, address: Map<String, String>, id: String) {
    manager.createNotificationChannel(
      NotificationChannelCompat.Builder(CHANNEL, NotificationManagerCompat.IMPORTANCE_HIGH)
        .setName("طلبات التوصيل")
        .setVibrationEnabled(true)
        .setVibrationPattern(vibration)
        .setLightsEnabled(true)
        .setLightColor(LIGHT)
        .build(),
    )
    val notification = NotificationCompat.Builder(context, CHANNEL)
      .setSmallIcon(R.drawable.captain_notice)
      .setContentTitle(notice.title)
      .setContentText(notice.text)
      .setStyle(NotificationCompat.BigTextStyle().bigText(notice.text))
      .setContentIntent(opening(address, id))
      .setAutoCancel(true)
      // Phones before Android 8 know no channels.
      .setPriority(NotificationCompat.PRIORITY_HIGH)
      .setVibrate(vibration)
      .setLights(LIGHT, 1000, 1000)
      .build()
    manager.notify(id, 0, notification)
  }

  /** Starts the application as a tap on one of Firebase's own notifications would. */
  private fun opening(address: Map<String, String>, id: String): PendingIntent {
    // Not the launcher's entry: it changes with the icon.
    val intent = Intent(Intent.ACTION_MAIN)
      .setClassName(context, "${context.packageName}.MainActivity")
      .addFlags(Intent.FLAG_ACTIVITY_NEW_TASK)
      .putExtra("google.message_id", id)
    for ((name, value) in address) intent.putExtra(name, value)
    val flags = PendingIntent.FLAG_UPDATE_CURRENT or PendingIntent.FLAG_IMMUTABLE
    return PendingIntent.getActivity(context, id.hashCode(), intent, flags)
  }
}
