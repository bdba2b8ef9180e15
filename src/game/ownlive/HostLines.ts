import { cfg } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { LIVE_PLAY_STATE, playStateNow } from './playState';

/** `HEARD`: seconds for which an answer is shown. `NEXT`: seconds until the next line. */
const [HEARD, NEXT] = [2, 3];

/** Lines that the player speaks into the phone, one after the other. */
export class HostLines {
  private bubbleIds: number[] = [];
  /** Seconds from the present line until the next one; 0 before the first one. */
  private useTime = 0;
  private stayedTime = 0;
  /** The player's answer to a viewer, which comes before all other lines; empty for none. */
  replyContent = '';

  insert(bubbleId: number): void {
    this.bubbleIds.unshift(bubbleId);
  }
  /** Draws new lines: first some about the player's activity, then common ones. */
  generate(): void {
    const state = playStateNow();
    const lines = Object.values(cfg.get_outdoor_live_bubble_db_map());
    const draw = (playState: number, count: number): number[] =>
      randomGotArrayDatas(
        lines.filter((line) => line.playState === playState).map(({ id }) => id),
        count,
      );
    const about = state === LIVE_PLAY_STATE.noraml ? [] : draw(state, 4);
    this.bubbleIds = [...about, ...draw(LIVE_PLAY_STATE.noraml, about.length > 0 ? 2 : 8)];
  }

  step(passed: number): void {
    if (!GameController.ins?.role) return;
    this.stayedTime += passed;
    if (this.useTime > 0 && this.stayedTime <= this.useTime) return;
    this.stayedTime = 0;
    if (this.replyContent) {
      this.say(this.replyContent, HEARD, NEXT);
      this.replyContent = '';
      return;
    }
    if (this.bubbleIds.length === 0) this.generate();
    const id = this.bubbleIds.shift();
    if (id === undefined) return;
    const row = cfg.get_outdoor_live_bubble_db(id);
    if (row) this.say(row.desc, row.stayTime, row.useTime);
    else console.error('不存在curPlayBubbleId', id);
  }
  private say(text: string, seconds: number, useTime: number): void {
    this.useTime = useTime;
    GameController.ins!.role!.playBubble(text, 'normal', { seconds, bUpdate: true });
  }
}
