import { Resvg } from '@resvg/resvg-js';
import { expect, it } from 'vitest';
import type { SkeletonData, SkeletonLook } from '@/engine/skeletonData';
import type { RoleCloakRow } from '@/game/town/rows';
import { readTables } from '../tables/readTables';
import { makePeople } from './makePeople';
import { makeThings } from './makeThings';

const { sheets, figures } = makePeople();
const drawn = new Set(sheets.flatMap(({ drawings }) => Object.keys(drawings)));
const data = figures.person as SkeletonData;

// Only this test notices a missing picture: the game reports no error, and shows a head without a face or a hand without its axe.
it('everything that a figure shows in any motion has a picture', () => {
  /** Parts that not all people have. Clothes with a hat replace the hair. */
  const free = ['hair', 'hairBack', 'hat'];
  const missing = new Set<string>();
  for (const figure of Object.values(figures)) {
    if (figure === figures.person) continue;
    const { slots, attachments, animations, skins = {} } = { ...data, ...(figure as SkeletonLook) };
    const wanted = new Set(slots.filter(({ attachment }) => attachment).map(({ name, attachment }) => `${name} ${attachment}`));
    for (const motion of Object.values(animations))
      for (const [slot, shown] of Object.entries(motion.slots ?? {})) for (const [, name] of shown) if (name) wanted.add(`${slot} ${name}`);
    for (const entry of wanted) {
      const [slot = '', name = ''] = entry.split(' ');
      if (free.includes(slot)) continue;
      const picture = attachments[slot]?.[name]?.picture;
      if (!picture) missing.add(entry);
      else for (const skin of Object.values(skins)) if (!drawn.has(picture.replace('{skin}', skin))) missing.add(picture.replace('{skin}', skin));
    }
  }
  expect([...missing]).toEqual([]);
});

// A picture higher than its square would lose its top.
it('hair and hats are drawn whole', () => {
  const cut = new Set<string>();
  const looked = new Set<string>();
  for (const { drawings } of sheets)
    for (const [name, { width, height, svg }] of Object.entries(drawings)) {
      if (!/^people\/[^/]+\/(hair|hat|headBack)/.test(name) || looked.has(svg)) continue;
      looked.add(svg);
      const box = new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${svg}</svg>`).getBBox();
      if (box && (box.x < 0 || box.y < 0 || box.x + box.width > width || box.y + box.height > height)) cut.add(name);
    }
  expect(looked.size).toBeGreaterThan(100);
  expect([...cut]).toEqual([]);
});

// Only this test notices a missing motion: the game reports no error, and the figure stands still.
it('every motion that the tables name exists', async () => {
  const named = (await readTables()).flatMap(({ rows }) =>
    rows.flatMap((row) =>
      Object.entries(row)
        .filter(([column, value]) => /^role(Move|Idle)Anim/.test(column) && value !== '')
        .map(([, value]) => String(value)),
    ),
  );
  expect(named.length).toBeGreaterThan(0);
  expect(named.filter((name) => !(name in data.animations))).toEqual([]);
});

// Only this test notices a missing piece: the game reports no error, and the head stays bare or the face empty.
it('every face, hat and cloak that the tables name exists', async () => {
  const tables = await readTables();
  const cloaks = tables.flatMap(({ name, rows }) => (name === 'role_cloak_db' ? (rows as RoleCloakRow[]) : []));
  expect(cloaks.length).toBeGreaterThan(0);
  const { cloakBack = {}, cloakFront = {} } = data.attachments;
  expect(cloaks.filter((row) => !cloakBack[row.backMoveAnim] || !cloakBack[row.backIdleAnim] || !cloakFront[row.frontMoveAnim])).toEqual([]);
  const worn = tables.flatMap(({ name, rows }) =>
    (rows as { slotName?: string; attName?: string }[]).flatMap(({ slotName = 'biaoqing', attName }) =>
      name === 'role_headwear_db' ? [['headwear', slotName, attName]] : name === 'emote_db' ? [['face', slotName, attName]] : [],
    ),
  );
  const { figures: things } = makeThings();
  expect(worn.length).toBeGreaterThan(0);
  expect(worn.filter(([figure, slot, name]) => !(things[figure!] as SkeletonData).attachments[slot!]?.[name!])).toEqual([]);
});
