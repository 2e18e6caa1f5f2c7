package com.tavrel.captain.device.push

import android.content.Context
import java.io.File

/** One for the process: the application and the service that receives messages must agree on the binding. */
internal object PhonePush {
  private var device: PushDevice? = null

  @Synchronized
  fun of(context: Context): PushDevice = device
    ?: PushDevice(SealedFile(File(context.noBackupFilesDir, "push"), KeyStoreKey)).also { device = it }
}
