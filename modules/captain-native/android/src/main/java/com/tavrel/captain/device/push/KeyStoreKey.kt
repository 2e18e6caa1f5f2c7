package com.tavrel.captain.device.push

import android.security.keystore.KeyGenParameterSpec
import android.security.keystore.KeyProperties
import java.security.KeyStore
import javax.crypto.KeyGenerator
import javax.crypto.SecretKey

private const val PROVIDER = "AndroidKeyStore"
private const val NAME = "captain-push"

/** A key that never leaves the system's key store; it is made when it is first needed. */
internal object KeyStoreKey : SealingKey {
  private val store get() = KeyStore.getInstance(PROVIDER).apply { load(null) }

  override fun get(): SecretKey = store.getKey(NAME, null) as? SecretKey ?: create()

  override fun delete() = store.deleteEntry(NAME)

  private fun create(): SecretKey {
    val purposes = KeyProperties.PURPOSE_ENCRYPT or KeyProperties.PURPOSE_DECRYPT
    val parameters = KeyGenParameterSpec.Builder(NAME, purposes)
      .setBlockModes(KeyProperties.BLOCK_MODE_GCM)
      .setEncryptionPaddings(KeyProperties.ENCRYPTION_PADDING_NONE)
      .build()
    return KeyGenerator.getInstance(KeyProperties.KEY_ALGORITHM_AES, PROVIDER)
      .apply { init(parameters) }
      .generateKey()
  }
}
