package network;

import android.content.Context;
import com.facebook.react.modules.network.OkHttpClientProvider;
import java.io.IOException;
import java.util.concurrent.TimeUnit;
import okhttp3.Interceptor;
import okhttp3.MediaType;
import okhttp3.Request;
import okhttp3.RequestBody;
import okhttp3.Response;
import okio.BufferedSink;

/** Android's way to the servers, without two habits of its library that nobody in the app would hear of. */
public final class SureClient {
  public static void setUp(Context context) {
    OkHttpClientProvider.setOkHttpClientFactory(
        () ->
            OkHttpClientProvider.createClientBuilder(context)
                // It goes on using a connection that is gone, also for what is asked anew.
                .pingInterval(1, TimeUnit.MINUTES)
                .addInterceptor(SureClient::sendOnce)
                .build());
  }

  /** It sends a change again when the connection breaks before the answer: one glass would count as two. */
  private static Response sendOnce(Interceptor.Chain chain) throws IOException {
    Request request = chain.request();
    RequestBody body = request.body();
    if (body == null) return chain.proceed(request);
    RequestBody once =
        new RequestBody() {
          @Override
          public MediaType contentType() {
            return body.contentType();
          }

          @Override
          public long contentLength() throws IOException {
            return body.contentLength();
          }

          @Override
          public void writeTo(BufferedSink sink) throws IOException {
            body.writeTo(sink);
          }

          @Override
          public boolean isOneShot() {
            return true;
          }
        };
    return chain.proceed(request.newBuilder().method(request.method(), once).build());
  }
}
