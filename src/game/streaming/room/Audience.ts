import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { BarrageLine, type BarrageWords, TITLE_COLOR } from '@/kit/barrage';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { RoundTableProbability, randomArr } from '@/zvframework/tools/random';

/** Lines that stay on the screen. */
const MAX_LINES = 7;
/** Largest width of a line, in its own units. */
const MAX_WIDTH = 275;
const GAP = 5;

/** The comments beside a stream, written by the audience and by the player. */
export class Audience {
  lastBubbleId = 0;
  bInGenerate = false;
  private readonly audienceIds = Object.values(cfg.get_live_streaming_audience_db_map()).map(({ id, wigth }) => ({ id, weight: wigth }));
  private lines: { node: BarrageLine; y: number }[] = [];

  constructor(
    private readonly nodeBulletHistory: Node,
    private readonly anchorId: number,
  ) {}

  /** Adds a random comment, from one writer or from several. */
  addRandomDummyBulletChat(): void {
    const others = game.mgrLiveStreaming.getBubbleByAnchorId(this.anchorId).filter((id) => id !== this.lastBubbleId);
    this.post(randomArr(others));
  }
  /** Adds a comment. If it has several writers, they follow each other, each under a random name. */
  post(bubbleId: number | undefined): void {
    const row = cfg.get_live_streaming_bubble_db(bubbleId ?? 0);
    if (!row) return;
    this.lastBubbleId = row.id;
    this.bInGenerate = true;
    for (let k = 0; k < row.appearAmount; k++)
      Timer.callLater(
        k,
        () => {
          this.addBulletScence(2, row.id, RoundTableProbability(this.audienceIds, 'weight')?.id);
          if (k === row.appearAmount - 1) this.bInGenerate = false;
        },
        this.nodeBulletHistory,
      );
  }
  addBulletScence(kind: 1 | 2, bubbleId: number, audienceId = 0): void {
    const words = kind === 1 ? this.mine(bubbleId) : this.theirs(bubbleId, audienceId);
    if (words) this.write(words);
  }
  /** Adds an answer that somebody in the audience suggests to the player. */
  shout(says: string): void {
    const writer = cfg.get_live_streaming_audience_db(RoundTableProbability(this.audienceIds, 'weight')?.id ?? 0);
    if (writer) this.write({ name: writer.name, title: writer.iconType, says });
  }
  private write(words: BarrageWords): void {
    const node = this.nodeBulletHistory.addChild(new BarrageLine({ ...words, room: MAX_WIDTH }));
    for (const older of this.lines) {
      older.y += node.height + GAP;
      stopTweens(older.node);
      tween(older.node).to(0.15, { y: older.y }).start();
    }
    // All lines stand on the same lower edge, whether they have one row or two.
    node.y = node.height / 2;
    this.lines.push({ node, y: node.y });
    for (const gone of this.lines.splice(0, Math.max(0, this.lines.length - MAX_LINES))) gone.node.destroy();
  }
  private mine(bubbleId: number): BarrageWords | undefined {
    const row = cfg.get_live_streaming_Role_bubble_db(bubbleId);
    return row && { name: '我', title: game.mgrLiveStreaming.getPerks(this.anchorId).litil, says: row.msg, faces: row.msgFace, kind: 'mine' };
  }
  private theirs(bubbleId: number, audienceId: number): BarrageWords | undefined {
    const row = cfg.get_live_streaming_bubble_db(bubbleId);
    const writer = cfg.get_live_streaming_audience_db(audienceId);
    if (!row || !writer) return undefined;
    // A fan whom the anchor knows writes under a fixed name.
    const who = row.writer ? { name: row.writer, title: TITLE_COLOR.orange } : { name: writer.name, title: writer.iconType };
    return { ...who, says: row.desc, faces: row.faceIcon };
  }
}
