package com.tavrel.captain.device.push

import java.io.File
import java.io.IOException
import javax.crypto.Cipher
import javax.crypto.SecretKey
import javax.crypto.spec.GCMParameterSpec

private const val NONCE_BYTES = 12
private const val TAG_BITS = 128

internal interface SealingKey {
  /** Fails when the key is damaged. */
  fun get(): SecretKey

  /** The next one is a new key. */
  fun delete()
}

/** A small file that only the holder of the key can read, and that nobody changes unnoticed. */
internal class SealedFile(private val file: File, private val key: SealingKey) {
  /** Null when there is no file; fails when it cannot be opened. */
  fun read(): ByteArray? {
    if (!file.exists()) return null
    val sealed = file.readBytes()
    val cipher = Cipher.getInstance("AES/GCM/NoPadding")
    cipher.init(Cipher.DECRYPT_MODE, key.get(), GCMParameterSpec(TAG_BITS, sealed, 0, NONCE_BYTES))
    return cipher.doFinal(sealed, NONCE_BYTES, sealed.size - NONCE_BYTES)
  }

  /** Replaces the whole file at once, so that a phone that dies on the way keeps the former one. */
  fun write(bytes: ByteArray) {
    val sealed = sealAnew(bytes)
    val fresh = File(file.path + ".new")
    fresh.outputStream().use {
      it.write(sealed)
      // Else the new name may reach the disk before the bytes do.
      it.fd.sync()
    }
    if (!fresh.renameTo(file)) throw IOException("${file.name} could not be replaced.")
  }

  /** A key can be damaged for good, by a restored or updated system; what it sealed is lost with it. */
  private fun sealAnew(bytes: ByteArray): ByteArray = try {
    seal(bytes)
  } catch (_: Exception) {
    key.delete()
    delete()
    seal(bytes)
  }

  private fun seal(bytes: ByteArray): ByteArray {
    val cipher = Cipher.getInstance("AES/GCM/NoPadding")
    cipher.init(Cipher.ENCRYPT_MODE, key.get())
    return cipher.iv + cipher.doFinal(bytes)
  }

  fun delete() {
    if (file.exists() && !file.delete()) throw IOException("${file.name} could not be deleted.")
  }
}
