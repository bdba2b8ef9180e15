import type { Collider } from '@/engine/physics/collider';

/** The half of the car that has touched an area. */
export type Half = 'front' | 'back';
type Hears = Partial<Record<'enter' | 'stay' | 'exit', (half: Half) => void>>;

const halfOf = ({ node: { name } }: Collider): Half | null => (name === 'front' || name === 'back' ? name : null);

/** Tells when a half of the car enters an area, stays in it and leaves it. */
export function watch(area: Collider | null, hears: Hears): void {
  if (!area) return;
  const tell = (hear: Hears[keyof Hears]) => (other: Collider) => {
    const half = halfOf(other);
    if (half) hear?.(half);
  };
  area.onCollisionEnter = tell(hears.enter);
  area.onCollisionStay = tell(hears.stay);
  area.onCollisionExit = tell(hears.exit);
}
