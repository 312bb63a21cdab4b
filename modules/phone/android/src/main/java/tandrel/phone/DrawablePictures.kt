package tandrel.phone

import android.content.Context
import com.bumptech.glide.Glide
import com.bumptech.glide.GlideBuilder
import com.bumptech.glide.Registry
import com.bumptech.glide.module.GlideModule
import com.bumptech.glide.request.RequestOptions

/**
 * Keeps the photos of `expo-image` out of the graphics memory. From there they could not be drawn
 * into the pictures that go with an invitation, and none would be made.
 */
@Suppress("DEPRECATION")
class DrawablePictures : GlideModule {
  override fun applyOptions(context: Context, builder: GlideBuilder) {
    builder.setDefaultRequestOptions(RequestOptions().disallowHardwareConfig())
  }

  override fun registerComponents(context: Context, glide: Glide, registry: Registry) {}
}
