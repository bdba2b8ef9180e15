/*
 * Lays out a card for each kind of gift that a station level can bring, and fills the row for a
 * given level. `levelGifts` creates the nodes under fixed names, and `showLevelGifts` switches
 * them by the level's title row. The names in the layout must match the fields of `LevelGifts`,
 * because the cast at the end keeps the compiler from checking them.
 */
import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { AnyPiece, Piece } from '@/kit/piece';
import { card, group, icon, image, row, say, text } from '@/kit/words';

const look = { width: 112, height: 118, gap: 5, padding: 8 };
const NAME = { width: 100, textAlign: 'center', overflow: 'shrink' } as const;

export interface LevelGifts {
  nodeSkill: Node;
  labelSkill: Label;
  nodeRecycle: Node;
  nodeArea: Node;
  spriteArea: Sprite;
  labelArea: Label;
  nodeMachine: Node;
  spriteMachine: Sprite;
  labelMachine: Label;
  nodeShelves: Node;
  spriteShelves: Sprite;
  labelShelves: Label;
}
const thing = (node: string, sprite: string, label: string): AnyPiece =>
  group(node, card([image(sprite, 60), text(label, 'note', NAME)], { ...look, justify: 'center' }));

/** A row with everything that a level of the station brings. */
export const levelGifts = row(
  [
    group('nodeSkill', card([icon('open-book', 52), say('技巧点', 'note'), text('labelSkill', 'number')], { ...look, justify: 'center' })),
    group('nodeRecycle', card([icon('recycling-symbol', 56), say('垃圾回收', 'note')], { ...look, justify: 'center' })),
    thing('nodeArea', 'spriteArea', 'labelArea'),
    thing('nodeMachine', 'spriteMachine', 'labelMachine'),
    thing('nodeShelves', 'spriteShelves', 'labelShelves'),
  ],
  { gap: 8 },
) as Piece<LevelGifts>;

/**
 * `lv` must have a row in the title table. `plus` is put before the skill points, so '+' and 2
 * give '+2'.
 */
export function showLevelGifts(view: LevelGifts, lv: number, plus = ''): void {
  const { skill, bUnlockRecycle = false, unlockAreaId, unlockMachineId, unlockShelvesId } = cfg.get_express_title_db(lv)!;
  view.nodeSkill.active = skill > 0;
  view.labelSkill.string = `${plus}${skill}`;
  view.nodeRecycle.active = bUnlockRecycle;
  const things = [
    [view.nodeArea, view.spriteArea, view.labelArea, cfg.get_express_area_db(unlockAreaId)],
    [view.nodeMachine, view.spriteMachine, view.labelMachine, cfg.get_express_machine_db(unlockMachineId)],
    [view.nodeShelves, view.spriteShelves, view.labelShelves, cfg.get_express_goods_shelves_db(unlockShelvesId)],
  ] as const;
  for (const [node, sprite, label, row] of things) {
    // Set both ways, so a view that is filled again for another level drops the cards which that
    // level doesn't need. An id that finds no table row hides its card.
    node.active = row !== undefined;
    if (!row) continue;
    sprite.loadSpriteFrameAdaptDouble(row.spr);
    label.string = row.name;
  }
}
