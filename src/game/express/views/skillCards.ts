/*
 * Builds a row of three skill cards and fills it from the skill table. `skillsOf` picks the skills
 * of one type, and `showSkills` puts them on the cards from left to right. The caller adds its own
 * piece to each card through `below`, whose nodes `showSkills` leaves alone.
 */
import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { AnyPiece, Piece } from '@/kit/piece';
import { card, column, group, image, row, text } from '@/kit/words';
import type { ExpressStaffSkillType } from '../kinds';
import type { ExpressStaffSkillRow } from '../rows';

export const PLACES = [1, 2, 3] as const;
type N = (typeof PLACES)[number];
export type SkillCards = { [K in `nodeItem${N}`]: Node } & { [K in `spriteItem${N}`]: Sprite } & { [K in `labelName${N}` | `labelDesc${N}`]: Label };

/** Cards for up to three skills, side by side. `below` builds what stands at the bottom of each card. */
export const skillCards = <Below>(below: (n: N) => AnyPiece): Piece<SkillCards & Below> =>
  row(
    PLACES.map((n) =>
      group(
        `nodeItem${n}`,
        card(
          [
            image(`spriteItem${n}`, 56),
            text(`labelName${n}`, 'title'),
            column([text(`labelDesc${n}`, 'note', { width: 150, textAlign: 'center' })], { height: 40, justify: 'center' }),
            below(n),
          ],
          {
            width: 172,
            gap: 7,
            padding: 12,
          },
        ),
      ),
    ),
    { gap: 10 },
  ) as AnyPiece;

/**
 * Keeps the order in which the table map lists its rows, and that order decides which card a skill
 * lands on.
 */
export const skillsOf = (type: ExpressStaffSkillType): ExpressStaffSkillRow[] =>
  Object.values(cfg.get_express_staff_skill_db_map()).filter((row) => row.type === type);

export function showSkills(view: SkillCards, skills: readonly ExpressStaffSkillRow[]): void {
  for (const n of PLACES) {
    // Places count from 1 and the array from 0, so card 1 takes `skills[0]`. With two skills,
    // `skills[2]` is undefined and card 3 is hidden; a fourth skill would not be shown.
    const skill = skills[n - 1];
    view[`nodeItem${n}`].active = skill !== undefined;
    if (!skill) continue;
    view[`spriteItem${n}`].loadSpriteFrameAdaptDouble(skill.icon);
    view[`labelName${n}`].string = skill.desc;
    view[`labelDesc${n}`].string = skill.descLong;
  }
}
