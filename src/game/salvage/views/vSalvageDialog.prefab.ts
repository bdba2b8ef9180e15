/*
 * Lays out the salvage screen on an area of 1024 by 576. Later entries are drawn over earlier
 * ones, so the order of the list matters: the scenery comes first, then the pockets and the tub,
 * then the layer for dragged things, and the two buttons last. The names given to the nodes are
 * the fields through which vSalvageDialog finds them, so a name must change in both places.
 */
import { here } from '@/kit/here';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { area, at, bubble, closeButton, group, mainButton, picture, row, say, spot, text } from '@/kit/words';
import { openSky } from '@/world/stage/StageWeather';

const whole = { width: 1024, height: 576 } as const;

/**
 * Places pocket n in a grid three wide, with 92 between centres. For n = 5, i is 4, so it stands
 * in column 1 of row 1, at x 846 and y 294.
 */
const pocket = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) => {
  const i = n - 1;
  return group(`nodeBagItem${n}`, picture('game/salvage/pocket'), at(754 + (i % 3) * 92, 202 + Math.floor(i / 3) * 92));
};

/** The quay: things on a tarp, the player's open rucksack, and the buyer's tub for the rest. */
export default area(whole, [
  picture('game/salvage/quay', here),
  standing('fisher', { who: 'NPCFishMan', says: '我钓三天，不如你捞一下……', face: 'sad' }, { width: 120, widest: 190, ...at(340, 182) }),
  openSky,
  picture('game/salvage/tarp', at(336, 402)),
  spot('nodeItemPa', { width: 400, height: 150, ...at(336, 396) }),
  picture('game/salvage/bag', at(843, 252)),
  pocket(1),
  pocket(2),
  pocket(3),
  pocket(4),
  pocket(5),
  pocket(6),
  group(
    'nodeTip',
    row(
      [say('仅剩', 'note', { color: 0xffd9a0 }), text('labelRestNum', 'note', { color: 0xffd9a0 }), say('位置，请注意', 'note', { color: 0xffd9a0 })],
      { gap: 0 },
    ),
    at(843, 146),
  ),
  bubble('plate', [say('背包', 'name', { color: 0xffffff }), text('labelFilled', 'number', { color: 0xffffff })], {
    row: true,
    gap: 10,
    padding: { left: 24, right: 24, top: 6, bottom: 8 },
    ...at(843, 102),
  }),
  standing('dealer', { who: 'NPCRecycle', says: '不要的，丢给我！', face: 'happy' }, { width: 120, widest: 170, ...at(936, 510) }),
  group(
    'nodeTrash',
    area({ width: 124, height: 112 }, [picture('game/salvage/tub', here), say('不要的', 'label', { size: 18, color: 0x2f6a45, x: 0, y: -12 })]),
    at(832, 512),
  ),
  sign('河边打捞', { ...at(116, 36), anchor: 'LLT' }),
  // Drawn above the rest, so that an item that is dragged isn't hidden by anything.
  spot('nodeRoot', { ...whole, ...here }),
  mainButton('buttonOk', '选好了', { width: 160, height: 56, ...at(782, 388) }),
  closeButton('buttonClose', { ...at(985, 36), anchor: 'LRT' }),
]);
