import type { Place } from '@/kit/build';
import { color } from '@/kit/style';
import { area, bubble, group, picture, say, touchable } from '@/kit/words';

const age = (years: '12' | '18') => picture(`2d/ui/kit/age${years}`, { width: 44, height: 32 });

/** The name of the town, and on a plate below it the name of this edition. */
const logo = <const Name extends string>(name: Name, edition: string) => {
  const plate = bubble('plateRed', [say(edition, 'title', { color: color.white, size: 18 })], { x: 0, y: -78, padding: 8 });
  return group(name, area({ width: 300, height: 170 }, [picture('scene/title/logo', { x: 0, y: 10 }), plate]));
};
/** The logos of all editions, of which one is shown. They have the same place while the game loads and on the title. */
export const titleLogo = group(
  'nodeLogo',
  area({ width: 300, height: 170 }, [
    logo('spriteLogo_tmk', 'Tollmark'),
    logo('spriteLogo_frv', 'Ferravale'),
    logo('spriteLogo_wdtmk', '我的Tollmark'),
    logo('spriteLogo_lltmkmn', '流浪Tollmark模拟'),
  ]),
  {
    x: -330,
    y: 186,
    anchor: 'LLT',
  },
);

/** The son and the sister with their bags. */
export const heroes = (place: Place) =>
  group(
    'nodeHeroes',
    area({ width: 420, height: 320 }, [
      picture('scene/title/theirs', { x: 0, y: 0 }),
      group('nodeHero1', area({ width: 260, height: 320 }, [picture('scene/title/he', { x: 0, y: 0 })]), { x: -80, y: 0 }),
      group('nodeHero2', area({ width: 200, height: 320 }, [picture('scene/title/she', { x: 0, y: 0 })]), { x: 92, y: 0 }),
    ]),
    place,
  );

/** The age rating: one picture for adults, one for all others. */
export const ageBadge = touchable(
  'buttonAge',
  bubble('chip', [area({ width: 44, height: 32 }, [group('nodeAge16', age('12')), group('nodeAge18', age('18'))]), say('适龄提示', 'note')], {
    row: true,
    height: 46,
    gap: 6,
    padding: { left: 8, right: 10 },
  }),
);
