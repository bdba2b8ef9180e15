/*
 * Lays out the board editor: the board between two trays, the opponent who comments at the left,
 * and the player, the buttons and two earlier boards at the right. Order matters, since later
 * entries lie above earlier ones.
 */
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { area, at, closeButton, icon, mainButton, picture, plainButton, row, spot, text } from '@/kit/words';

/**
 * Both trays lie 289 units from the middle of the 1024-unit screen (512 - 223 and 801 - 512), so
 * they mirror each other.
 */
const [LEFT, RIGHT] = [223, 801];
/** One of the player's other boards, with its likes. */
const hung = <const R extends string, const L extends string>(root: R, label: L, x: number) =>
  area({ x: 0, y: 0 }, [spot(root, at(x, 150)), row([icon('red-heart', 18), text(label, 'number', { size: 16 })], { ...at(x, 204), gap: 4 })]);

/**
 * The dialog hides an unused likes label through its parent node, so each label has to stay
 * directly inside its row with the heart.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/chessClub/bench', { x: 0, y: 0 }),
  sign('自制残局', { ...at(96, 38), anchor: 'LL' }),
  standing('tester', { who: 'ChessOwner', says: '', face: 'smile' }, { ...at(92, 475), width: 176, widest: 140 }),
  picture('game/chessClub/tray', at(LEFT, 312)),
  picture('game/chessClub/tray', at(RIGHT, 312)),
  picture('game/chess/board', { x: 0, y: 0 }),
  picture('game/chessClub/river', { x: 0, y: 0 }),
  hung('nodePreview1', 'labelLikes1', 884),
  hung('nodePreview2', 'labelLikes2', 968),
  standing('self', { who: 'role', says: '', face: 'happy' }, { ...at(930, 334), width: 160 }),
  plainButton('buttonSave', '保存', { width: 162, height: 56, size: 24, ...at(930, 452) }),
  mainButton('buttonChallenge', '试一盘', { width: 162, height: 66, size: 27, ...at(930, 522) }),
  // The area for pieces lies above everything across which the player drags them.
  spot('nodeRoot', { x: 0, y: 0, width: 656, height: 570 }),
  closeButton('buttonClose', { ...at(986, 36), anchor: 'LR' }),
]);
