import { GlProgram, MaskFilter, type Sprite } from 'pixi.js';

const vertex = `
in vec2 aPosition;
out vec2 vTextureCoord;
out vec2 vMaskCoord;
uniform vec4 uInputSize;
uniform vec4 uOutputFrame;
uniform vec4 uOutputTexture;
uniform mat3 uFilterMatrix;
void main(void) {
  vec2 position = aPosition * uOutputFrame.zw + uOutputFrame.xy;
  position.x = position.x * (2.0 / uOutputTexture.x) - 1.0;
  position.y = position.y * (2.0 * uOutputTexture.z / uOutputTexture.y) - uOutputTexture.z;
  gl_Position = vec4(position, 0.0, 1.0);
  vTextureCoord = aPosition * (uOutputFrame.zw * uInputSize.zw);
  vMaskCoord = (uFilterMatrix * vec3(vTextureCoord, 1.0)).xy;
}`;

// Pixi's own mask gives its filter `uAlpha`, and never uses it: here it is the threshold.
const fragment = `
in vec2 vTextureCoord;
in vec2 vMaskCoord;
uniform sampler2D uTexture;
uniform sampler2D uMaskTexture;
uniform vec4 uMaskClamp;
uniform float uAlpha;
uniform float uInverse;
out vec4 finalColor;
void main(void) {
  vec2 inside = step(uMaskClamp.xy, vMaskCoord) * step(vMaskCoord, uMaskClamp.zw);
  float cover = texture(uMaskTexture, vMaskCoord).a * inside.x * inside.y;
  if (uAlpha > 0.0) cover = smoothstep(uAlpha, uAlpha + 0.06, cover);
  finalColor = texture(uTexture, vTextureCoord) * mix(cover, 1.0 - cover, uInverse);
}`;

/** Shows something only where a picture is more opaque than a threshold. */
export class PictureMask extends MaskFilter {
  constructor(readonly picture: Sprite) {
    super({ sprite: picture });
    this.glProgram = GlProgram.from({ vertex, fragment, name: 'picture-mask' });
  }
  /** Works only once, because the mask is destroyed both when its picture changes and with the node that it cuts out. */
  override destroy(): void {
    if (this.resources) super.destroy();
  }
  set threshold(threshold: number) {
    this.resources.filterUniforms.uniforms.uAlpha = threshold;
  }
}
