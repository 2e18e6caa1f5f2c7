package com.tavrel.captain.device.push

import java.io.ByteArrayInputStream
import java.io.ByteArrayOutputStream
import java.util.Properties

/** What the phone keeps about its messages: the installation as the backend knows it, and whom it serves. */
internal data class PushState(
  val id: String? = null,
  val secret: String? = null,
  val token: String? = null,
  val owner: String? = null,
  val binding: String? = null,
  /** The backend may still hold a binding that was given up here. */
  val pendingUnbind: Boolean = false,
  /** Epoch milliseconds; 0 when no message ever came. */
  val lastReceivedAt: Long = 0,
  val hidesAmounts: Boolean = true,
) {
  fun toBytes(): ByteArray {
    val fields = mapOf(
      "id" to id,
      "secret" to secret,
      "token" to token,
      "owner" to owner,
      "binding" to binding,
      "pendingUnbind" to pendingUnbind,
      "lastReceivedAt" to lastReceivedAt,
      "hidesAmounts" to hidesAmounts,
    )
    val properties = Properties()
    for ((name, value) in fields) if (value != null) properties.setProperty(name, value.toString())
    return ByteArrayOutputStream().also { properties.store(it, null) }.toByteArray()
  }

  companion object {
    fun of(bytes: ByteArray): PushState {
      val properties = Properties().apply { load(ByteArrayInputStream(bytes)) }
      return PushState(
        id = properties.getProperty("id"),
        secret = properties.getProperty("secret"),
        token = properties.getProperty("token"),
        owner = properties.getProperty("owner"),
        binding = properties.getProperty("binding"),
        pendingUnbind = properties.getProperty("pendingUnbind").toBoolean(),
        lastReceivedAt = properties.getProperty("lastReceivedAt")?.toLong() ?: 0,
        hidesAmounts = properties.getProperty("hidesAmounts") != "false",
      )
    }
  }
}
