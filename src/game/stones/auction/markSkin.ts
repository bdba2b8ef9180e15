import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import type { RawStoneInfor } from '../RawStones';

/** Lays on the picture of a stone what is to be seen on its skin: whoever can read it knows more. `size`: of the picture as it was drawn. */
export function markSkin(stone: Node, { stoneId, defectIds, bHaveCrack }: RawStoneInfor, size: number): void {
  const kind = cfg.get_gamble_raw_stone_db(stoneId);
  if (!kind) return;
  const skin = stone.addChild(new Node('skin'));
  skin.scale = stone.width / size;
  if (bHaveCrack) skin.addChild(picture(kind.crackIcon)).setPosition(...kind.crackPos);
  for (const [i, id] of defectIds.entries()) {
    const flaw = cfg.get_gamble_stone_flaw_db(id);
    const [x, y] = kind.defectPoses[i % kind.defectPoses.length]!;
    if (flaw) skin.addChild(picture(flaw.icon)).setPosition(x, y).scale = flaw.dimension;
  }
}
