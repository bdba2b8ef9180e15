import { cfg } from '@/cfg';
import { assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { picture } from '@/kit/build';
import type { RawStoneThing, StoneDefectInfor } from './mgrGambleStones';
import type { RawStoneInfor } from './RawStones';
import { GAMBLE_STONES_FLAW_TYPE } from './rows';

type Mark = Pick<StoneDefectInfor, 'id' | 'pos'>;

/** Returns the marks of a stone that isn't in the shop, each at a place of its own. */
export function marksOf({ stoneId, defectIds, bHaveCrack }: Pick<RawStoneInfor, 'stoneId' | 'defectIds' | 'bHaveCrack'>): Mark[] {
  const kind = cfg.get_gamble_raw_stone_db(stoneId);
  if (!kind) return [];
  const marks = defectIds.map((id, i) => ({ id, pos: kind.defectPoses[i % kind.defectPoses.length]! }));
  const { crackDefectId } = cfg.get_gamble_stone_config_db(1)!;
  return bHaveCrack ? [...marks, { id: crackDefectId, pos: kind.crackPos }] : marks;
}

/** Shows a raw stone from the bag. */
export const showHeldStone = (sprite: Sprite, { param }: RawStoneThing): void =>
  showStone(sprite, param.stoneId, marksOf({ ...param, defectIds: param.stone_defectIds, bHaveCrack: param.stone_bHaveCrack }));

/** Shows a raw stone with the marks on its skin, which hint at what is inside. */
export function showStone(sprite: Sprite, stoneId: number, marks: readonly Mark[]): void {
  const kind = cfg.get_gamble_raw_stone_db(stoneId);
  if (!kind) return;
  sprite.node.getChildByName('skin')?.destroy();
  const skin = sprite.node.addChild(new Node('skin'));
  skin.scale = 0;
  for (const { id, pos } of marks) {
    const flaw = cfg.get_gamble_stone_flaw_db(id);
    if (!flaw) continue;
    const mark = skin.addChild(picture(flaw.type === GAMBLE_STONES_FLAW_TYPE.CRACK ? kind.crackIcon : flaw.icon));
    mark.setPosition(...pos).scale = flaw.dimension;
  }
  // The places of marks are measured on the picture in its original size.
  sprite.loadSpriteFrameAdaptDouble(kind.icon, () => {
    if (skin.isValid) skin.scale = sprite.node.width / (assets.pictureSize(kind.icon)?.width ?? 1);
  });
}
