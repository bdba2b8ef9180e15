import { figure } from '@/kit/figure';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  bubble,
  closeButton,
  column,
  group,
  icon,
  image,
  mainButton,
  okButton,
  panel,
  pill,
  plainButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

const SKILL = { width: 254, height: 78 } as const;
/** A skill that the player can choose for the sale. */
const skill = <const N extends 1 | 2 | 3>(n: N) =>
  touchable(
    `buttonSkill${n}`,
    area(SKILL, [
      bubble('card', [], { ...SKILL, x: 0, y: 0 }),
      group(`nodeActive${n}`, bubble('cardOn', [], { ...SKILL, x: 0, y: 0 }), { x: 0, y: 0 }),
      row(
        [
          image(`iconSkill${n}`, 44),
          column([text(`nameSkill${n}`, 'title'), text(`descSkill${n}`, 'note', { width: 180 })], { gap: 0, items: 'start' }),
        ],
        {
          gap: 10,
          height: SKILL.height - 8,
          x: 0,
          y: 2,
        },
      ),
    ]),
  );

const PLACE = { width: 90, height: 186 } as const;
/** A helper, or the price of their place. */
const friend = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `nodeFriend${n}`,
    area(PLACE, [
      bubble('card', [], { ...PLACE, x: 0, y: 0 }),
      group(
        `nodeHave${n}`,
        area(PLACE, [
          figure(`role${n}`, 0.42, { x: 0, y: -46 }),
          text(`account${n}`, 'note', { x: 0, y: -62, width: 84, height: 20, textAlign: 'center', overflow: 'shrink' }),
          image(`skillIcon${n}`, 30, { x: -28, y: 72 }),
          closeButton(`buttonTakeOut${n}`, { x: 30, y: 76 }),
        ]),
        { x: 0, y: 0 },
      ),
      group(`nodeNone${n}`, column([icon('bust-in-silhouette', 46), say('还没有人', 'note')], { gap: 8 }), { x: 0, y: 0 }),
      group(
        `buttonUnlock${n}`,
        column(
          [
            icon('locked', 40),
            okButton(`normal${n}`, '0', { width: 84, height: 46, size: 16, icon: 'coin', numeric: true, label: `cost${n}` }),
            okButton(`ad${n}`, '看片', { width: 84, height: 46, size: 16, icon: 'clapper-board' }),
          ],
          { gap: 10 },
        ),
        { x: 0, y: 0 },
      ),
    ]),
  );
/** The place of the player, which is always taken. */
const self = area(PLACE, [
  bubble('cardOn', [], { ...PLACE, x: 0, y: 0 }),
  spot('nodeRole', { x: 0, y: -46 }),
  say('你', 'title', { x: 0, y: -62 }),
  image('spriteOwnSkill', 30, { x: -26, y: 72 }),
]);
const GOODS = 32;

export default fullScreenDialog({ title: '大抢购', money: true, ground: 'game/flashsale/lobby', gap: 12 }, [
  panel([say('急了怎么办', 'name'), skill(1), skill(2), skill(3)], {
    width: 274,
    height: 336,
    gap: 9,
    padding: { left: 14, right: 14, top: 12, bottom: 14 },
  }),
  panel(
    [
      row([say('谁跟你去', 'name'), row([say('我的编码', 'note'), text('labelMyAccount', 'label')], { gap: 6 })], { width: 480, spread: true }),
      row([self, friend(1), friend(2), friend(3), friend(4)], { gap: 8 }),
      row(
        [
          plainButton('buttonInvite', '挑帮手', { width: 110, height: 46 }),
          area({ width: 150, height: 46 }, [
            plainButton('buttonInviteRandom', '随便拉人', { width: 146, height: 46, x: 0, y: 0 }),
            plainButton('buttonAdInviteRandom', '随便拉人', { width: 146, height: 46, icon: 'clapper-board', x: 0, y: 0 }),
            text('labelRestRandomCount', 'note', { x: 0, y: -35, width: 150, height: 20, textAlign: 'center' }),
          ]),
          plainButton('buttonInvitedRecord', '谁找过我', { width: 126, height: 46 }),
        ],
        { gap: 10 },
      ),
    ],
    { width: 508, height: 336, gap: 8, padding: { left: 14, right: 14, top: 12, bottom: 10 } },
  ),
  panel(
    [
      say('今天有什么', 'name'),
      row([image('spriteIcon1', GOODS), image('spriteIcon2', GOODS), image('spriteIcon3', GOODS), image('spriteIcon4', GOODS)], { gap: 8 }),
      row([image('spriteIcon5', GOODS), image('spriteIcon6', GOODS), image('spriteIcon7', GOODS), image('spriteIcon8', GOODS)], { gap: 8 }),
      row([say('门票', 'label'), pill('labelTicketNum', 'admission-tickets', { width: 84 })], { gap: 18 }),
      row(
        [say('今天', 'label'), row([text('labelRestCount', 'bigNumber', { color: color.leafDark }), text('labelMaxCount', 'number')], { gap: 0 })],
        { gap: 8 },
      ),
      mainButton('buttonEnter', '进场', { width: 150, height: 64 }),
    ],
    { width: 176, height: 336, gap: 11, padding: { left: 12, right: 12, top: 12, bottom: 14 } },
  ),
]);
