import { toggle } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area, column, icon, image, mainButton, picture, plainButton, price, row, rule, say, space, text } from '@/kit/words';
import { AGRONOMIST } from './agronomist';

const WIDTH = 300;

/** Picture of the bed for sale. */
const plot = area({ width: 236, height: 264 }, [
  picture('game/farm/plot', { x: 0, y: 0 }),
  image('spriteIcon', { width: 138, height: 161 }, { x: 0, y: -20 }),
  picture('game/farm/sign', { x: 0, y: 10 }),
]);
const facts = column(
  [
    text('labelGridType', 'name'),
    rule(WIDTH),
    row([row([icon('seedling', 24), say('农场等级')], { gap: 6 }), row([text('labelNeedLevel', 'number'), say('级')], { gap: 4 })], {
      width: WIDTH,
      spread: true,
    }),
    row([say('地价', 'title'), price('labelPrice', { big: true })], { width: WIDTH, spread: true }),
    row([text('labelDiscountNum', 'label'), toggle('buttonUseDiscount', { box: true })], { width: WIDTH, height: 40, spread: true }),
    space(),
    row(
      [
        plainButton('button1', '再想想', { width: 108, height: 58 }),
        mainButton('button2', '买下这块地', { width: 180, height: 58 }),
        mainButton('buttonAd', '不花钱领地', { width: 180, height: 58, icon: 'video', size: 19, hidden: true }),
      ],
      { gap: 12 },
    ),
  ],
  { gap: 12, width: WIDTH, height: 264, items: 'start' },
);

export default windowDialog(
  {
    title: '扩建',
    keeper: { who: AGRONOMIST, says: '', face: 'happy' },
    money: true,
    closable: false,
    width: 640,
    row: true,
    gap: 26,
    justify: 'center',
  },
  [plot, facts],
);
