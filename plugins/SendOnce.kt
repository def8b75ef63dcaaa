package freight

import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.RequestBody
import okio.BufferedSink

/** Android's HTTP client repeats no body that says it can be sent but once. */
private class SentOnce(private val body: RequestBody?) : RequestBody() {
  override fun contentType() = body?.contentType()
  override fun contentLength() = body?.contentLength() ?: 0L
  override fun writeTo(sink: BufferedSink) { body?.writeTo(sink) }
  override fun isOneShot() = true
}

/**
 * When a connection breaks before the answer, the client sends the request again by itself: one press would pay twice.
 * After this it does so only with what is read.
 */
fun sendWritesOnce() {
  OkHttpClientProvider.setOkHttpClientFactory {
    OkHttpClientProvider.createClientBuilder().addInterceptor { chain ->
      val request = chain.request()
      val isRead = request.method == "GET" || request.method == "HEAD"
      chain.proceed(
        if (isRead) request else request.newBuilder().method(request.method, SentOnce(request.body)).build()
      )
    }.build()
  }
}
