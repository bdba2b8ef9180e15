import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, flat, group, icon, image, mainButton, okButton, row, say, text } from '@/kit/words';

const size = { width: 184, height: 150 } as const;

const stage = <const N extends number>(n: N) =>
  area({ x: -300 + (n - 1) * 150, y: 0 }, [
    bubble('chip', [], { width: 34, height: 34, x: 0, y: 0 }),
    group(`active${n}`, bubble('ring', [], { width: 34, height: 34 }), { x: 0, y: 0, hidden: true }),
    text(`labelStage${n}`, 'title', { first: String(n), x: 0, y: 0 }),
  ]);
/** A material that the doctor asks for, on a drawer beside the bed. */
const material = <const N extends number>(n: N) =>
  group(
    `nodeMaterial${n}`,
    area(size, [
      bubble('card', [], { ...size, x: 0, y: 0 }),
      group(
        `canNotReward${n}`,
        area({}, [
          image(`icon${n}`, 64, { x: -50, y: 28 }),
          text(`name${n}`, 'label', { width: 92, overflow: 'shrink', textAlign: 'center', x: 36, y: 46 }),
          bubble('toast', [text(`leftNum${n}`, 'number'), text(`rightNum${n}`, 'number', { color: color.white })], {
            row: true,
            gap: 0,
            height: 28,
            padding: { left: 12, right: 12 },
            x: 36,
            y: 16,
          }),
          okButton(`buttonSubmit${n}`, '提交', { width: 150, height: 44, size: 18, x: 0, y: -40 }),
        ]),
        { x: 0, y: 0 },
      ),
      group(
        `canReward${n}`,
        area({}, [
          icon('wrapped-gift', 56, { x: 0, y: 28 }),
          mainButton(`buttonReceive${n}`, '收下谢礼', { width: 150, height: 44, size: 18, x: 0, y: -40 }),
        ]),
        {
          x: 0,
          y: 0,
          hidden: true,
        },
      ),
      group(
        `rewarded${n}`,
        area({}, [
          flat(color.line, { width: 150, height: 4, x: 0, y: 8 }),
          icon('check-mark-button', 40, { x: 0, y: 8 }),
          say('睡了', 'note', { x: 0, y: -34 }),
        ]),
        {
          x: 0,
          y: 0,
          hidden: true,
        },
      ),
    ]),
    { x: ((n - 1) % 4) * 194 - 291, y: n > 4 ? -80 : 80 },
  );

const keeper = { who: 'NPCYiSheng', says: '梦到水了？我也是。别告诉病人。', face: 'tired' } as const;

export default windowDialog({ title: '噩梦调查', keeper, width: 860, gap: 14, padding: { left: 20, right: 20, top: 44, bottom: 20 } }, [
  area({ width: 820, height: 40 }, [
    bar('progressBarStage', { width: 600, height: 12, fill: color.plate, x: 0, y: 0 }),
    stage(1),
    stage(2),
    stage(3),
    stage(4),
    stage(5),
    area({ x: 366, y: 0 }, [icon('wrapped-gift', 24, { x: -16, y: 0 }), text('labelMaterialProgress', 'number', { x: 12, y: 0 })]),
  ]),
  group(
    'nodeStageMaterial',
    area({ width: 820, height: 310 }, [material(1), material(2), material(3), material(4), material(5), material(6), material(7), material(8)]),
  ),
  group('nodeStageTask', row([icon('zzz', 84), text('labelStageTask', 'story', { width: 420 })], { gap: 30, height: 150 }), { hidden: true }),
  text('labelHint', 'note', { first: '交一样，领一样谢礼。缺什么，有福杂货的后货架上多半有。' }),
]);
