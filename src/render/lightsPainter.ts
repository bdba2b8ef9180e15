import { Geometry, GlProgram, Mesh, Container as PixiContainer, Shader } from 'pixi.js';
import type { LightDrawing, Lights } from '@/engine/lights';
import type { Visual } from '@/engine/visual';

/** Radius of the largest light. The painted area decides what it costs: thirty pictures are 20,000 lights. */
const GLOW = 6.4;
/** Number of sparks that fly past the picture and are gone before it stands. */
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
  // A quick mover leaves a line behind.
  float speed = length(aDot.xy) * pow(1.0 - way, 2.5);
  vec2 along = length(aDot.xy) > 0.5 ? normalize(aDot.xy) : vec2(1.0, 0.0);
  float tail = size + 0.32 * speed;
  vec2 corner = along * (aPosition.x * 0.5 * (size + tail) - 0.5 * (tail - size)) + vec2(-along.y, along.x) * aPosition.y * size;
  vCorner = aPosition;
  vColor = mix(vec3(1.0, 0.86, 0.5), aColor, smoothstep(0.02, 0.4, way));
  gl_Position = vec4((uProjectionMatrix * (uWorldTransformMatrix * (uTransformMatrix * vec3(place + corner, 1.0)))).xy, 0.0, 1.0);
}`;

const fragment = `
in vec2 vCorner;
in vec3 vColor;
in float vShine;
out vec4 finalColor;
uniform vec4 uColor;

void main() {
  float far = length(vCorner);
  float rest = max(0.0, 1.0 - far);
  float core = smoothstep(0.6, 0.36, far);
  float glow = 0.4 * rest * rest;
  vec3 color = mix(vColor, vec3(1.0), 0.35 * rest * rest);
  // The glow brightens what lies behind it; the light itself covers it.
  finalColor = vec4(color * (core + glow), core) * vShine * uColor.a;
}`;

/** Floats of each attribute of a corner, in their order. */
const PARTS = { aPosition: 2, aDot: 4, aColor: 3, aChance: 2 } as const;
const STRIDE = Object.values(PARTS).reduce((sum, size) => sum + size, 0);
const CORNERS = [
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
] as const;
const SQUARE = [0, 1, 2, 0, 2, 3] as const;

/** The numbers for each light: where it goes, its size, how long it stands, its colour, and two random values. y points down here. */
function tell({ dots }: LightDrawing): number[][] {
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
    const turn = 2 * Math.PI * chance();
    const way = far * (0.9 + 0.5 * chance());
    const [, , color] = dots[Math.floor(chance() * dots.length)]!;
    return one(Math.cos(turn) * way, Math.sin(turn) * way, color, 0.35 + 0.4 * chance(), 0.2);
  });
  return [...loose, ...dots.map(([x, y, color, size]) => one(x, y, color, size, 1))];
}

/**
 * Makes a mesh in which every light is a square of its own. Drawing one square again and again would be ten times as slow without a graphics card.
 */
function geometryFor(drawing: LightDrawing): Geometry {
  const told = tell(drawing);
  const buffer = new Float32Array(told.flatMap((light) => CORNERS.flatMap((corner) => [...corner, ...light])));
  let offset = 0;
  const attributes = Object.entries(PARTS).map(([name, size]) => {
    const attribute = { buffer, format: `float32x${size}` as const, stride: 4 * STRIDE, offset: 4 * offset };
    offset += size;
    return [name, attribute];
  });
  const indexBuffer = new Uint32Array(told.flatMap((_, i) => SQUARE.map((corner) => CORNERS.length * i + corner)));
  return new Geometry({ attributes: Object.fromEntries(attributes), indexBuffer });
}
const geometries = new WeakMap<LightDrawing, Geometry>();
function geometryOf(drawing: LightDrawing): Geometry {
  const geometry = geometries.get(drawing) ?? geometryFor(drawing);
  geometries.set(drawing, geometry);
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
