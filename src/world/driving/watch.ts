import type { Collider } from '@/engine/physics/collider';

/** Which half of the car has come into an area. */
export type Half = 'front' | 'back';
type Hears = Partial<Record<'enter' | 'stay' | 'exit', (half: Half) => void>>;

const halfOf = ({ node: { name } }: Collider): Half | null => (name === 'front' || name === 'back' ? name : null);

/** Tells when the halves of the car come, stay and go. */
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
