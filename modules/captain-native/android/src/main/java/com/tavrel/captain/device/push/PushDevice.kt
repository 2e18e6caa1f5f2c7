package com.tavrel.captain.device.push

/** The phone's binding to an account, and what becomes of a message under it. */
internal class PushDevice(private val file: SealedFile) {
  /** Counts the bindings given up since the application started: one begun before the last of them comes too late. */
  @get:Synchronized
  var generation = 0
    private set

  /** A phone whose key was lost begins anew. */
  @Synchronized
  fun state(): PushState = runCatching { read() }.getOrDefault(PushState())

  /** Whether the phone can keep a binding at all. */
  @Synchronized
  fun flush(): Boolean = runCatching { write(state()) }.isSuccess

  /** False when the binding was overtaken; then nothing changes. */
  @Synchronized
  fun bind(id: String, secret: String, token: String, owner: String, binding: String, generation: Int): Boolean {
    if (generation != this.generation) return false
    write(
      state().copy(
        id = id,
        secret = secret,
        token = token,
        owner = owner,
        binding = binding,
        pendingUnbind = false,
      ),
    )
    return true
  }

  @Synchronized
  fun clear() {
    generation++
    val state = state()
    // The binding goes for certain, even when the phone cannot seal what may stay.
    file.delete()
    runCatching {
      write(state.copy(owner = null, binding = null, pendingUnbind = state.pendingUnbind || state.binding != null))
    }
  }

  @Synchronized
  fun hideAmounts(hides: Boolean) = write(read().copy(hidesAmounts = hides))

  /** What to show for a message that arrived; null for one that is not meant for the captain signed in here. */
  @Synchronized
  fun receive(data: Map<String, String>, now: Long): Notice? {
    // Without a readable binding nobody can say whom the message is for.
    val state = runCatching { read() }.getOrNull() ?: return null
    runCatching { write(state.copy(lastReceivedAt = now)) }
    return noticeFor(data, state)
  }

  private fun read() = file.read()?.let(PushState::of) ?: PushState()

  private fun write(state: PushState) = file.write(state.toBytes())
}
