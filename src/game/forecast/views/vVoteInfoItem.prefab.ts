/*
 * Lays out a poster's row on the board. The highlight covers the card, the two icons share a spot
 * and the two vote buttons overlap, so the view shows the ones that fit. The area for taps ends at
 * x 119, left of the buttons, which start at 192.
 */
import { area, bubble, group, icon, okButton, say, text, touchable } from '@/kit/words';

/**
 * The same size as a cell of nodeVoteList on the board.
 */
const SIZE = { width: 636, height: 84 } as const;

/** A poster with its votes. */
export default area(SIZE, [
  bubble('card', [], { ...SIZE, x: 0, y: 0 }),
  group('nodeChoose', bubble('cardOn', [], { ...SIZE, x: 0, y: 0 }), { x: 0, y: 0 }),
  group('nodeLove', icon('heart-with-ribbon', 44), { x: -282, y: 0 }),
  group('nodeWork', icon('toolbox', 44), { x: -282, y: 0 }),
  text('labelName', 'name', { width: 320, x: -84, y: 16 }),
  text('labelDesc', 'note', { width: 320, x: -84, y: -15 }),
  // A tap on the text selects the poster.
  touchable('buttonPoster', area({ width: 430, height: 76 }, []), { x: -96, y: 0 }),
  say('当前票数', 'note', { x: 134, y: 18 }),
  text('labelVoteCnt', 'number', { x: 134, y: -10 }),
  okButton('buttonVote', '投票', { width: 104, height: 46, x: 250, y: 0 }),
  okButton('buttonVoteAd', '投票', { width: 112, height: 46, icon: 'clapper-board', x: 248, y: 0 }),
]);
