import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { game } from '@/zvframework/game';
import { readBoard } from '../ChessCommon';
import type { ChallengeNpcRow } from '../rows';
import type { vChineseChessSelfMadePreview } from './vChineseChessSelfMadePreview';

interface Table {
  opponent: SpeakingPortrait;
  spriteThing: Sprite;
  labelName: Label;
}
interface WithBoard {
  nodePreviewRoot: Node;
  labelMapName: Label;
}

/** Shows a member of the club at a table. One that the player has beaten cries. */
export function seatMember(table: Table, { name, headIcon3, thing, begins, advice }: ChallengeNpcRow, bBeaten: boolean): void {
  table.opponent.meet({ who: headIcon3, says: bBeaten ? advice : begins, face: bBeaten ? 'cry' : 'smile' });
  table.spriteThing.loadSpriteFrameAdaptDouble(thing);
  table.labelName.string = name;
}

/** Returns the small board in a cell, and adds it if the cell is new. */
export function previewIn(root: Node, scale = 1): vChineseChessSelfMadePreview {
  const preview = root.children[0] ?? root.addChild(game.mgrDirector.createView('vChineseChessSelfMadePreview'));
  preview.scale = scale;
  return preview as vChineseChessSelfMadePreview;
}
/** Breaks a name of four or five characters after the second one. */
const inTwo = (title: string): string => `${title.slice(0, 2)}\n${title.slice(2)}`;
export function showEnding(table: WithBoard, mapId: number): void {
  const ending = cfg.get_chess_challenge_bishop_ending(mapId);
  table.labelMapName.string = inTwo(ending?.endingNmae ?? '');
  const board = Object.values(cfg.get_chess_bishop_ending_db_map()).find(({ name }) => name === ending?.name)?.board;
  if (board) previewIn(table.nodePreviewRoot, 0.92).showBoard(readBoard(board));
}
