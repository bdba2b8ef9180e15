/** How a robot's body is moved, stretched and turned during a hit. */
interface Stand {
  x?: number;
  y?: number;
  wide?: number;
  tall?: number;
  turn?: number;
}
type Jolt = (part: number) => Stand;

/** Returns 0 at both ends and 1 in the middle. */
const hill = (part: number): number => Math.sin(Math.PI * part);
const fading = (part: number, times: number): number => Math.sin(2 * Math.PI * times * part) * (1 - part);

/** How robots react to hits. They are drawn facing left, so a blow comes from the left and pushes them to the right. */
export const jolts: Record<string, Jolt> = {
  /** Pressed flat, then up again. */
  flat: (part) =>
    part < 0.6
      ? { tall: 0.3, wide: 1.5 }
      : { tall: 0.3 + 0.7 * Math.min(1, (part - 0.6) / 0.3) + 0.25 * hill((part - 0.6) / 0.4), wide: 1.5 - 0.5 * Math.min(1, (part - 0.6) / 0.3) },
  /** Pulled by the nose. */
  pulled: (part) =>
    part < 0.5 ? { x: -26 * part * 2, wide: 1 + part } : { x: 40 * hill((part - 0.5) * 2), wide: 1.5 - Math.min(0.5, (part - 0.5) * 3) },
  /** Slapped on one cheek, then on the other. */
  slapped: (part) => ({ turn: -34 * fading(part, 1.5), x: 12 * hill(part) }),
  blown: (part) => ({ x: 70 * hill(part), turn: -16 * hill(part), y: 18 * hill(part) }),
  /** Thrown off its feet and turned over once. */
  tripped: (part) => {
    const turn = 360 * Math.min(1, part * 1.3);
    // The robot turns around its middle, not around its feet.
    return { turn, y: 62 * (1 - Math.cos((turn * Math.PI) / 180)) };
  },
  knocked: (part) => ({ x: 26 * hill(part), y: 10 * Math.abs(fading(part, 1.5)), turn: -18 * fading(part, 1) }),
  /** Both feet in the air, then onto its back. */
  slipped: (part) => ({
    turn: part < 0.3 ? -100 * (part / 0.3) : part < 0.7 ? -100 : -100 + 100 * ((part - 0.7) / 0.3),
    y: 46 * hill(Math.min(1, part / 0.4)) + (part > 0.2 && part < 0.9 ? 30 : 0),
  }),
  shaken: (part) => ({ x: 9 * fading(part, 9), turn: 5 * fading(part, 7) }),
  trampled: (part) => ({ tall: 1 - 0.6 * Math.abs(fading(part, 1.5)) - 0.2 * hill(part), wide: 1 + 0.4 * hill(part) }),
  dancing: (part) => ({
    turn: 20 * Math.sin(4 * Math.PI * part),
    x: 16 * Math.sin(4 * Math.PI * part),
    y: 14 * Math.abs(Math.sin(4 * Math.PI * part)),
  }),
};
