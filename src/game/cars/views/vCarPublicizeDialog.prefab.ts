import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, group, image, mainButton, okButton, panel, picture, price, row, say, space, text } from '@/kit/words';

const reading = <const N extends string>(says: string, field: N) =>
  row([say(says, 'note'), bar(field, { width: 148, height: 13, fill: color.plate })], { gap: 8 });

export default fullScreenDialog({ title: '星火汽车', money: true, ground: 'game/garage/showroom' }, [
  area({ width: 984, height: 492 }, [
    list('nodeList', { width: 184, height: 440, cell: [176, 110], gap: 4, x: -400, y: 6 }),
    picture('game/garage/stage', { x: -76, y: -138 }),
    image('spriteCar', { width: 410, height: 240 }, { x: -76, y: -26 }),
    figure('figureSeller', 0.88, { x: 182, y: -226 }),
    group('nodeWords', bubble('speech', [text('labelSeller', 'title')], { padding: { left: 18, right: 18, top: 9, bottom: 12 } }), { x: 86, y: 108 }),
    panel(
      [
        text('labelName', 'heading', { color: color.ink }),
        text('labelTrait', 'label', { width: 228, color: color.leafDark }),
        text('labelDesc', 'body', { width: 228 }),
        space(),
        reading('跑多快', 'barSpeed'),
        reading('起步劲', 'barPull'),
        row([say('一辆', 'title'), price('labelPrice', { big: true })], { gap: 14 }),
        mainButton('buttonBuy', '买一辆', { width: 228, height: 56 }),
        okButton('buttonPickUp', '提车', { width: 228, height: 48 }),
      ],
      { width: 264, height: 470, gap: 8, items: 'start', x: 356, y: 0 },
    ),
  ]),
]);
