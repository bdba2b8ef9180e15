import type { Pieces } from '@/kit/piece';
import { area, dangerButton, group, okButton, picture, spot } from '@/kit/words';

/** The stage of a `FightDialog`: two people, the player between them, and two buttons. `things` stand on the ground behind them. */
export const fightStage = <const P extends Pieces>(ground: string, things: P = [] as unknown as P) =>
  area({ width: 1024, height: 576 }, [
    picture(ground, { width: 1640, height: 672, x: 0, y: 0 }),
    area({ x: 0, y: 0 }, things),
    spot('nodeRoot', { width: 1360, height: 576, x: 0, y: 0 }),
    spot('nodeSelf', { x: 0, y: -250 }),
    spot('nodePlayerLeft', { x: -190, y: -90 }),
    spot('nodePlayerRight', { x: 190, y: -90 }),
    spot('nodePlayerCenter', { x: 0, y: 16 }),
    spot('nodeMarks', { width: 1360, height: 576, x: 0, y: 0 }),
    group(
      'nodeBtns',
      area({ width: 660, height: 70 }, [
        okButton('buttonLeft', '劝 架', { width: 196, height: 66, size: 28, x: -230, y: 0, label: 'labelLeftButton' }),
        dangerButton('buttonRight', '拱 火', { width: 196, height: 66, size: 28, x: 230, y: 0, label: 'labelRightButton' }),
      ]),
      { x: 0, y: -222 },
    ),
  ]);
