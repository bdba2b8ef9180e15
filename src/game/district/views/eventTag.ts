import { color } from '@/kit/style';
import { area, flat, group, say } from '@/kit/words';

const [WIDTH, HEIGHT] = [46, 22] as const;

/** A small coloured label in the corner of a message. */
export const eventTag = <const N extends string>(field: N, says: string, fill: number) =>
  group(
    field,
    area({ width: WIDTH, height: HEIGHT }, [
      flat(fill, { width: WIDTH, height: HEIGHT, x: 0, y: 0 }),
      say(says, 'note', { color: color.white, size: 13, x: 0, y: 0 }),
    ]),
    { hidden: true },
  );
