package android.net

abstract class ConnectivityManager {
  abstract val isActiveNetworkMetered: Boolean
}

abstract class Uri {
  abstract val path: String?

  companion object {
    fun parse(uriString: String): Uri = TODO()
  }
}
