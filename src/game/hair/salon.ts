import { DESIGN } from '@/engine/engine';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { type Figure, figure } from '@/kit/figure';
import type { Piece, Pieces } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, closeButton, group, picture, pill, say, spot, text } from '@/kit/words';
import { addPlayer } from '@/world/role/addPlayer';
import type { Spine } from '@/zvframework/Spine';

const SIZE = 0.94;
/** Height of the player's neck, where the cape closes. */
const NECK = -34;
/** A picture around the player's neck. `x`, `y`: the neck's place in the picture. */
const round = (chair: number, what: string, width: number, height: number, x: number, y: number): Piece =>
  picture(`game/hair/${what}`, {
    width: width * SIZE,
    height: height * SIZE,
    x: chair + (width / 2 - x) * SIZE,
    y: NECK - (height / 2 - y) * SIZE,
  });

/** Height of the neck above the feet. */
const BODY = 132;

const plate = sign('剪刀手理发', { x: -402, y: 250, anchor: 'LLT' });

/** The room for cutting, dyeing and mixing: the player in the chair, 托尼老师 behind it, and the choices around them. */
export const salon = <const P extends Pieces>(children: P, chair = -318) =>
  area(DESIGN, [
    picture('game/hair/salon', { x: 0, y: 0 }),
    plate,
    group(
      'nodeDiploma',
      area({ width: 100, height: 82 }, [
        picture('game/hair/diploma', { x: 0, y: 0 }),
        say('全班第二', 'note', { x: -2, y: 14, color: color.tomatoDark }),
        say('共两人', 'note', { x: -2, y: -12 }),
      ]),
      { x: chair - 112, y: 150 },
    ),
    round(chair, 'chair', 260, 270, 126, 44),
    spot('nodeSitter', { x: chair, y: NECK - BODY * SIZE }),
    round(chair, 'cape', 230, 214, 114, 20),
    figure('figureTony', 1.05, { x: chair + 168, y: -214 }),
    group(
      'nodeWords',
      // As wide as the space between the diploma and the mirror.
      area({ width: 290, height: 70 }, [
        bubble('speech', [text('labelTony', 'title')], {
          speaker: 'below',
          aside: 34,
          x: 0,
          y: 0,
          padding: { left: 20, right: 20, top: 10, bottom: 14 },
        }),
      ]),
      {
        x: chair + 128,
        y: 136,
      },
    ),
    area(DESIGN, children),
    pill('labelMoney', 'coin', { x: 380, y: 250, anchor: 'LRT' }),
    closeButton('buttonClose', { x: 476, y: 250, anchor: 'LRT' }),
  ]);

interface Salon {
  nodeSitter: Node;
  figureTony: Figure;
  labelTony: Label;
}
/** Seats the player and lets the barber start cutting. */
export function openSalon({ nodeSitter, figureTony, labelTony }: Salon, says: string): Spine {
  const sitter = addPlayer(nodeSitter, SIZE);
  sitter.play('idle');
  sitter.trySetAttachment('face', 'tired');
  figureTony.show('NPCTony', 'jianfa');
  labelTony.string = says;
  return sitter;
}
