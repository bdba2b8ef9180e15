import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, color, group, icon, row, say, text, touchable } from '@/kit/words';

const size = { width: 268, height: 404 } as const;

const card = <const N extends 1 | 2 | 3>(n: N, name: string) =>
  group(
    `nodeCard${n}`,
    area(size, [
      bubble('panelSmall', [], { ...size, ...here }),
      figure(`figure${n}`, 0.76, { x: 0, y: -82, right: true }),
      say(name, 'name', { x: 0, y: 176 }),
      group(`lover${n}`, icon('red-heart', 40), { x: 92, y: 168 }),
      group(`lock${n}`, icon('locked', 40), { x: 92, y: 168 }),
      group(`nodeCheck${n}`, icon('check-mark-button', 34), { x: -92, y: 168 }),
      touchable(
        `buttonStelect${n}`,
        area({ width: 212, height: 62 }, [
          group(`bg1_${n}`, bubble('button-main', [], { width: 212, height: 58 }), here),
          group(`bg2_${n}`, bubble('button-off', [], { width: 212, height: 58 }), here),
          group(`label1_${n}`, say('就是她', 'name', { size: 22, color: 0x5c3510 }), { x: 0, y: 3 }),
          group(`label2_${n}`, say('选她', 'name', { size: 22, color: color.white }), { x: 0, y: 3 }),
        ]),
        { x: 0, y: -124 },
      ),
      text(`tip${n}`, 'note', { x: 0, y: -172 }),
    ]),
  );

/** The three women among whom the player chooses. */
export default fullScreenDialog({ title: '和谁一起搭桥', ground: 'game/qixi/night' }, [
  area({ width: 984, height: 440 }, [row([card(1, '七月'), card(2, '雨烟'), card(3, '婷儿')], { gap: 26, ...here })]),
]);
