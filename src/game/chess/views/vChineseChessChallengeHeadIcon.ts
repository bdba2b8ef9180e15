import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { PLAYER } from '../mgrChinessChessChallenge';
import type prefab from './vChineseChessChallengeHeadIcon.prefab';

/** A face on the ladder's blackboard: the player for 0, a member of the club, or an empty place. */
export class vChineseChessChallengeHeadIcon extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(npcId: number): void {
    const head = npcId === PLAYER ? game.mgrChinessChessChallenge.config.roleHeadIcon2 : cfg.get_chiness_chess_challenge_db(npcId)?.headIcon2;
    this.nodeNull.active = !head;
    this.spriteHeadIcon.node.active = Boolean(head);
    if (head) show(this.spriteHeadIcon, head);
  }
}
