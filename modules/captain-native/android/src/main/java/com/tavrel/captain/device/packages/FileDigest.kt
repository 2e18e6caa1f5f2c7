package com.tavrel.captain.device.packages

import java.io.File
import java.security.MessageDigest

private const val PIECE_BYTES = 1 shl 16

/** The file's SHA-256 digest in lower-case hexadecimal digits. Cheap phones have no room for a whole package. */
internal fun sha256Of(file: File): String {
  val digest = MessageDigest.getInstance("SHA-256")
  file.inputStream().use { input ->
    val piece = ByteArray(PIECE_BYTES)
    generateSequence { input.read(piece).takeIf { it >= 0 } }.forEach { digest.update(piece, 0, it) }
  }
  return digest.digest().joinToString("") { (it.toInt() and 0xff).toString(16).padStart(2, '0') }
}
