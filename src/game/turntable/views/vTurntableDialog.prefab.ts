/*
 * Lays out the screen of the wheel: the keeper on the left, the wheel with its pointer in the
 * middle, and points, special prize, switch for ten turns and video button on the right. `parts`
 * decides both what is drawn on the wheel and what can be won, because each picture carries its
 * reward id in a `TurntableItem` from which the dialog builds its `Wheel`.
 */
import { picture as drawn, settle } from '@/kit/build';
import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { standing } from '@/kit/people';
import { piece } from '@/kit/piece';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, image, okButton, panel, picture, pill, row, say, text, touchable } from '@/kit/words';
import { REWARD } from '../prizes';
import { TurntableItem } from '../TurntableItem';

const { fragment, fifty, twenty, sausage, nothing } = REWARD;
/** Rewards on the wheel, clockwise from the top. */
const parts = [fragment, nothing, twenty, sausage, nothing, sausage, fifty, nothing, twenty, nothing, sausage, nothing];
/**
 * Each reward in `parts` needs a picture here, since the lookup doesn't check for a missing one.
 */
const looks: Record<number, string> = {
  [fragment]: 'game/turntable/fragment',
  [fifty]: 'game/turntable/fifty',
  [twenty]: 'game/turntable/twenty',
  [sausage]: 'icon/hot-dog',
  [nothing]: 'game/turntable/thanks',
};
/**
 * Distance of the pictures from the centre of the wheel.
 */
const REACH = 142;
const part = (rewardId: number, i: number) =>
  piece(() => {
    const node = drawn(looks[rewardId]!, rewardId === fifty || rewardId === twenty ? { width: 66, height: 44 } : { width: 44, height: 44 });
    // Clockwise from the top, in radians. With 12 parts, number 3 is a quarter turn on: x = 142, y
    // = 0.
    const turn = (i * 2 * Math.PI) / parts.length;
    // Node angles count counter-clockwise, hence the minus: number 3 gets -90°, so its top points
    // outwards.
    node.angle = (-i * 360) / parts.length;
    node.addComponent(TurntableItem).rewardId = rewardId;
    return settle(node, { x: REACH * Math.sin(turn), y: REACH * Math.cos(turn) });
  });

/**
 * One centre for all layers of the wheel, so that they stay aligned while turning.
 */
const WHEEL = { x: -34, y: -6 } as const;
/**
 * `n` is a literal type so that each picture keeps its own name in the type of the prefab, from
 * `spriteFragment1` to `spriteFragment4`.
 */
const fragmentOf = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  area({ width: 50, height: 50 }, [bubble('insetLight', [], { width: 50, height: 50, ...here }), image(`spriteFragment${n}`, 38, here)]);

/**
 * `nodeBg` and `nodeTable` are turned by the dialog, while the pointer lies outside them and
 * stands still. `nodeTable` may hold nothing but the parts, in their order: the dialog expects a
 * `TurntableItem` on each child and uses the number of children to find the borders. The hub is
 * drawn a second time outside `nodeTurn`, so it remains visible when that button is hidden during
 * a turn.
 */
export default fullScreenDialog({ title: '满满转盘', money: true }, [
  area({ width: 984, height: 492, ...here }, [
    picture('game/turntable/corner', { x: 0, y: -71 }),
    standing('keeper', { who: 'Supermarket', says: '' }, { width: 178, widest: 240, x: -388, y: -154 }),
    image('spriteLight', 500, { path: '2d/ui/kit/rays', ...WHEEL }),
    group('nodeBg', picture('game/turntable/wheel'), WHEEL),
    group('nodeTable', area({ width: 380, height: 380 }, parts.map(part)), WHEEL),
    picture('game/turntable/pointer', { x: WHEEL.x, y: 196 }),
    picture('2d/ui/kit/round104-main', WHEEL),
    touchable(
      'nodeTurn',
      area({ width: 112, height: 112 }, [picture('2d/ui/kit/round104-main', here), say('转', 'title', { size: 44, color: 0x5c3510, x: 0, y: 6 })]),
      WHEEL,
    ),
    bubble('pill', [say('按住蓄力', 'label'), bar('progressBar', { width: 190, height: 16, fill: color.food })], {
      row: true,
      gap: 10,
      height: 40,
      padding: { left: 18, right: 18, top: 0, bottom: 4 },
      x: WHEEL.x,
      y: -226,
    }),

    pill('labelScore', 'ferris-wheel', { width: 140, x: 366, y: 216 }),
    group(
      'nodeSpecial',
      panel(
        [
          row(
            [
              image('spriteSpecialIcon', 76),
              column([say('特等奖', 'note'), text('labelSpecial', 'name', { width: 116, overflow: 'shrink' }), text('labelProgress', 'number')], {
                gap: 0,
                items: 'start',
              }),
            ],
            {
              gap: 10,
            },
          ),
          row([fragmentOf(1), fragmentOf(2), fragmentOf(3), fragmentOf(4)], { gap: 6 }),
          group(
            'nodeRepeat',
            row([bar('progressBarRepeat', { width: 126, height: 12, fill: color.energy }), text('labelRepeatProgress', 'note')], { gap: 8 }),
          ),
        ],
        { gap: 10, width: 252 },
      ),
      { x: 366, y: 86 },
    ),
    touchable(
      'buttonTenCount',
      bubble(
        'card',
        [
          area({ width: 40, height: 36 }, [
            picture('2d/ui/kit/checkOff', here),
            group('nodeTenToggleOn', picture('2d/ui/kit/checkOn'), { ...here, hidden: true }),
          ]),
          say('十连抽', 'title'),
        ],
        {
          row: true,
          gap: 10,
          width: 252,
          height: 58,
          justify: 'center',
        },
      ),
      { x: 366, y: -66 },
    ),
    okButton('buttonAd', '+300积分', { icon: 'video', width: 252, height: 52, x: 366, y: -136 }),
  ]),
]);
