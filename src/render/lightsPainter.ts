import { Geometry, GlProgram, Mesh, Container as PixiContainer, Shader } from 'pixi.js';
import type { LightDrawing, Lights } from '@/engine/lights';
import type { Visual } from '@/engine/visual';

/** How wide the largest light shines round its middle. */
const GLOW = 9;
/** Sparks beside the picture that are gone before it stands. */
const LOOSE = 70;

const vertex = `
in vec2 aPosition;
in vec4 aDot;
in vec3 aColor;
in vec2 aChance;
out vec2 vCorner;
out vec3 vColor;
out float vShine;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
uniform float uAge;
uniform float uStands;

void main() {
  // On their way: quick at first, each a little later than the other, and white with heat.
  float way = clamp((uAge - 0.1 * aChance.x) / 0.75, 0.0, 1.0);
  float rest = pow(1.0 - way, 3.5);
  vec2 place = aDot.xy * (1.0 - rest) * (1.0 + 0.025 * uAge);
  // Then they stand and glitter, until one after the other gets tired.
  float falls = max(0.0, uAge - uStands * aDot.w - 0.7 * aChance.y);
  place += vec2((aChance.x - 0.5) * 26.0 * falls, 70.0 * falls * falls);
  float glitter = 0.86 + 0.14 * sin(uAge * (9.0 + 7.0 * aChance.x) + 40.0 * aChance.y);
  // At first they lie over each other: together they are bright enough.
  vShine = clamp(1.0 - falls / 0.9, 0.0, 1.0) * mix(0.25, 1.0, smoothstep(0.05, 0.45, way));
  float size = ${GLOW.toFixed(1)} * aDot.z * glitter * (0.45 + 0.55 * vShine);
  // Whoever is quick draws a line behind him.
  float speed = length(aDot.xy) * pow(1.0 - way, 2.5);
  vec2 along = length(aDot.xy) > 0.5 ? normalize(aDot.xy) : vec2(1.0, 0.0);
  float tail = size + 0.32 * speed;
  vec2 corner = along * (aPosition.x * 0.5 * (size + tail) - 0.5 * (tail - size)) + vec2(-along.y, along.x) * aPosition.y * size;
  vCorner = aPosition;
  vColor = mix(vec3(1.0, 0.86, 0.5), aColor, smoothstep(0.02, 0.4, way));
  mat3 matrix = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix;
  gl_Position = vec4((matrix * vec3(place + corner, 1.0)).xy, 0.0, 1.0);
}`;

const fragment = `
in vec2 vCorner;
in vec3 vColor;
in float vShine;
out vec4 finalColor;
uniform vec4 uColor;

void main() {
  float far = length(vCorner);
  float core = smoothstep(0.42, 0.24, far);
  float glow = 0.34 * pow(max(0.0, 1.0 - far), 2.0);
  vec3 color = mix(vColor, vec3(1.0), 0.3 * smoothstep(0.3, 0.0, far));
  // The glow brightens what lies behind it; the light itself covers it.
  finalColor = vec4(color * (core + glow), core) * vShine * uColor.a;
}`;

/** The same for every picture, drawn once for each light. */
const corners = new Float32Array([-1, -1, 1, -1, -1, 1, 1, 1]);
const DOT = { place: 4, color: 3, chance: 2 } as const;
const STRIDE = DOT.place + DOT.color + DOT.chance;

/** What a light is told: where it goes, how large it is, how long it stands, its colour, and two chances. Down is down here. */
function tell({ dots }: LightDrawing): Float32Array {
  let seed = dots.length;
  const chance = () => {
    seed = (Math.imul(seed, 1664525) + 1013904223) >>> 0;
    return seed / 2 ** 32;
  };
  const far = Math.max(...dots.map(([x, y]) => Math.hypot(x, y)));
  const one = (x: number, y: number, color: number, size: number, stands: number): number[] => [
    ...[x, -y, size, stands],
    ...[color >> 16, (color >> 8) & 255, color & 255].map((part) => part / 255),
    ...[chance(), chance()],
  ];
  const loose = Array.from({ length: LOOSE }, () => {
    const [turn, way] = [2 * Math.PI * chance(), far * (0.9 + 0.5 * chance())];
    const [, , color] = dots[Math.floor(chance() * dots.length)]!;
    return one(Math.cos(turn) * way, Math.sin(turn) * way, color, 0.35 + 0.4 * chance(), 0.2);
  });
  return new Float32Array([...loose, ...dots.map(([x, y, color, size]) => one(x, y, color, size, 1))].flat());
}

const geometries = new WeakMap<LightDrawing, Geometry>();
function geometryOf(drawing: LightDrawing): Geometry {
  let geometry = geometries.get(drawing);
  if (!geometry) {
    const buffer = tell(drawing);
    const part = (format: 'float32x4' | 'float32x3' | 'float32x2', offset: number) => ({
      buffer,
      format,
      stride: 4 * STRIDE,
      offset: 4 * offset,
      instance: true,
    });
    geometry = new Geometry({
      topology: 'triangle-strip',
      instanceCount: buffer.length / STRIDE,
      attributes: {
        aPosition: { buffer: corners, format: 'float32x2' },
        aDot: part('float32x4', 0),
        aColor: part('float32x3', DOT.place),
        aChance: part('float32x2', DOT.place + DOT.color),
      },
    });
    geometries.set(drawing, geometry);
  }
  return geometry;
}

let program: GlProgram | null = null;

export class LightsPainter {
  readonly view = new PixiContainer();
  private mesh: Mesh<Geometry, Shader> | null = null;
  private drawing: LightDrawing | null = null;

  show(visual: Visual): void {
    const { drawing, age } = visual as Lights;
    if (drawing !== this.drawing) {
      this.drawing = drawing;
      this.mesh?.destroy();
      this.mesh = drawing && this.view.addChild(this.make(drawing));
    }
    if (this.mesh) this.mesh.shader!.resources.life.uniforms.uAge = age;
  }
  private make(drawing: LightDrawing): Mesh<Geometry, Shader> {
    program ??= GlProgram.from({ vertex, fragment, name: 'lights' });
    const life = { uAge: { value: 0, type: 'f32' }, uStands: { value: drawing.stands, type: 'f32' } } as const;
    return new Mesh({ geometry: geometryOf(drawing), shader: new Shader({ glProgram: program, resources: { life } }) });
  }
}
