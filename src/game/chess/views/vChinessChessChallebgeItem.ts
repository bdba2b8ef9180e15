/*
 * Shows one opponent of the ladder with portrait, ending and the person they play. Before the
 * stage is won the cell offers a fight, a repeat for a video, or a note to come back tomorrow;
 * afterwards it tells how the opponent's own game went. Everything is worked out anew in fillData
 * from the manager, and taps go to the dialog through the context with the id.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { npcFightSTate, PLAYER } from '../mgrChinessChessChallenge';
import { seatMember, showEnding } from './member';
import type prefab from './vChinessChessChallebgeItem.prefab';

interface CellContext {
  funFight(npcId: number): void;
  /** Plays against this opponent once more, after a video. */
  funFightByAd(npcId: number): void;
}
const AGAIN = AD_EVENT_DB_ID.kvideo_chinese_chess_repetition_challenge;

/** An opponent on the ladder: the player may challenge them, and later sees whom they play and who has won. */
export class vChinessChessChallebgeItem extends view<typeof prefab, CellContext>() {
  private npcId = 0;

  /**
   * Waits for the prefab, since the code below writes straight to its nodes.
   */
  @requireResourceLoaded
  fillData(npcId: string): void {
    const { mgrChinessChessChallenge: club, mgrAd, mgrSdk } = game;
    this.npcId = Number(npcId);
    const { bChallenge, fightNpcId, fightState, mapId } = club.getCurChallangeNpcInfor(npcId);
    const bDone = club.isCurStageSuccess();
    // An opponent whose fight partner is the player counts as beaten.
    const bBeaten = fightNpcId === PLAYER;
    seatMember(this, cfg.get_chiness_chess_challenge_db(npcId)!, bBeaten);
    showEnding(this, mapId);

    // Finds no row while the opponent has no partner, and then the question mark is shown.
    const opponent = cfg.get_chiness_chess_challenge_db(fightNpcId);
    const head = bBeaten ? club.config.roleHeadIcon2 : opponent?.challengeIcon;
    this.spriteFightIcon.node.active = head !== undefined;
    if (head) show(this.spriteFightIcon, head);
    this.nodeNoFightNpc.active = !bBeaten && !opponent;

    // The conditions from here on exclude each other, so at most one button or note is visible. A
    // beaten opponent, for example, makes bMay false and shows nodeSuccess alone.
    const bMay = !bDone && !bBeaten;
    this.buttonFight.node.active = bMay && !bChallenge;
    this.buttonAdFight.node.active = bMay && bChallenge && mgrAd.preCheckAdNoCd(AGAIN);
    // Counted on each filling that shows the video button, not on the tap.
    if (this.buttonAdFight.node.active) mgrSdk.statisVideoPointEvent(AGAIN, 1);
    // Reads the state of the video button, so it has to come after that has been set.
    this.nodeTomorrow.active = bMay && bChallenge && !this.buttonAdFight.node.active;
    this.nodeSuccess.active = bBeaten;
    this.nodeFight.active = bDone && !bBeaten && fightState === npcFightSTate.execting;
    // Relies on the order of the enum: the states above execting are the finished ones.
    this.nodeResult.active = bDone && !bBeaten && fightState > npcFightSTate.execting;
    this.labelResult.string = fightState === npcFightSTate.success ? `赢了${opponent?.name}` : `输给${opponent?.name}`;
  }
  onTouchButtonFight(): void {
    this.context.funFight(this.npcId);
  }
  onTouchButtonAdFight(): void {
    this.context.funFightByAd(this.npcId);
  }
}
