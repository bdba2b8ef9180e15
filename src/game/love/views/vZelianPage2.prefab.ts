import { figure } from '@/kit/figure';
import { color } from '@/kit/style';
import { area, group, mainButton, picture, plainButton, say, spot, text } from '@/kit/words';

/** The couple on one sheet, with a sentence each. */
export default area({ width: 860, height: 370 }, [
  picture('game/love/sheet', { x: 0, y: 36 }),
  spot('nodeSpineSelf', { width: 10, height: 10, x: -96, y: -74 }),
  figure('nodeSpineLover', 0.72, { x: 96, y: -74 }),
  text('labelDescSelf', 'body', { width: 170, textAlign: 'center', x: -334, y: 60 }),
  text('labelDescLover', 'body', { width: 170, textAlign: 'center', x: 334, y: 60 }),
  group(
    'nodeStage1',
    area({ width: 520, height: 60 }, [
      plainButton('buttonRefuse', '再想想', { width: 150, height: 54, x: -110, y: 0 }),
      mainButton('buttonAgree', '同意', { width: 210, height: 60, x: 84, y: 0 }),
    ]),
    { x: 0, y: -148 },
  ),
  group(
    'nodeStage2',
    area({ width: 620, height: 60 }, [
      say('一辈子，从今天起', 'name', { color: color.tomatoDark, x: -150, y: 0 }),
      plainButton('buttonBack', '收好', { width: 120, height: 54, x: 40, y: 0 }),
      mainButton('buttonList', '婚前清单', { width: 170, height: 60, x: 200, y: 0 }),
    ]),
    { x: 0, y: -148, hidden: true },
  ),
]);
