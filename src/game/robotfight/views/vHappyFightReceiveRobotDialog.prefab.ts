/*
 * Lays out the yard where a robot is chosen: five seats around a bench on the left, and on the
 * right a panel with the chosen robot's skill and values. The two large buttons and the late
 * notice are alternatives, of which the dialog leaves one visible.
 */
import { bar } from '@/kit/controls';
import { sign } from '@/kit/screens';
import { area, blueButton, closeButton, column, group, image, inset, mainButton, panel, picture, richText, row, say, spot, text } from '@/kit/words';

/**
 * One line of the value table: title, bar and number. The type parameters keep the literal names,
 * so that fields such as labelHp and progressBarHp are known to the dialog's type instead of being
 * plain strings.
 */
const value = <const L extends string, const B extends string>(title: string, label: L, field: B, fill: number) =>
  row([say(title, 'note', { width: 44 }), bar(field, { width: 196, height: 14, fill }), text(label, 'number', { width: 46, textAlign: 'right' })], {
    gap: 8,
  });

/**
 * The seat positions carry meaning: the dialog takes them as the stops of the carousel and derives
 * size from y, where -120 gives 1, -72 gives 0.76 and -12 gives 0.46. The robot at the place of
 * nodeSeat1 counts as the chosen one, so that place should stay in front.
 */
export default area({ width: 1024, height: 576 }, [
  group('spriteBg', picture('game/robothall/yard'), { x: 0, y: 0 }),
  group(
    'nodeCarousel',
    area({ width: 10, height: 10 }, [
      picture('game/robothall/bench', { x: 0, y: -122 }),
      spot('nodeSeat1', { x: 0, y: -120 }),
      spot('nodeSeat2', { x: 210, y: -72 }),
      spot('nodeSeat3', { x: 128, y: -12 }),
      spot('nodeSeat4', { x: -128, y: -12 }),
      spot('nodeSeat5', { x: -210, y: -72 }),
    ]),
    { x: -200, y: -40 },
  ),
  blueButton('buttonLeft', '<', { width: 58, height: 56, numeric: true, x: -440, y: -214 }),
  blueButton('buttonRight', '>', { width: 58, height: 56, numeric: true, x: 40, y: -214 }),
  group(
    'nodeDetails',
    panel(
      [
        text('labelName', 'name'),
        richText('richTextDesc', 'body', { width: 320 }),
        inset(
          [
            row(
              [
                image('spriteSkill', 48),
                column([text('labelSkillName', 'title', { width: 230 }), text('labelSkillDesc', 'note', { width: 230 })], { gap: 2 }),
              ],
              { gap: 10 },
            ),
          ],
          {
            width: 330,
            padding: 12,
          },
        ),
        column(
          [
            value('生命', 'labelHp', 'progressBarHp', 0x4fc07a),
            value('攻击', 'labelPower', 'progressBarPower', 0xe8492f),
            value('闪避', 'labelDodge', 'progressBarDodge', 0x5f9fe8),
            value('速度', 'labelSpeed', 'progressBarSpeed', 0xffc53a),
          ],
          { gap: 7 },
        ),
        mainButton('buttonReceive', '带它回家', { width: 220, height: 60 }),
        mainButton('buttonChangeRobot', '换它陪我', { width: 220, height: 60, icon: 'video' }),
        group('nodeLater', say('它们刚换过班。过会儿再来换。', 'note')),
      ],
      { width: 372, gap: 11, padding: { left: 20, right: 20, top: 24, bottom: 22 } },
    ),
    { x: 296, y: -22 },
  ),
  sign('选个伙伴', { x: -400, y: 250, anchor: 'LLT' }),
  closeButton('buttonClose', { x: 478, y: 250, anchor: 'LRT' }),
]);
