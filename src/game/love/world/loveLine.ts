import { cfg } from '@/cfg';
import type { ItemReason } from '@/cfgIds';
import type { Actor } from '@/world/actors/Actor';
import { theWorld } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';
import type { LoveTreatDialogueRow } from '../rows';

const LINE_SECONDS = 2;

type Effect = NonNullable<LoveTreatDialogueRow['effect']>[number];
/** Effects that depend on the speaker. */
type Own = Partial<Record<Effect, (first: string) => void>>;

/** A speaker's lines during an outing. Each line changes the heroine's feelings, and may have other effects. */
export class LoveLine {
  private spoken = 0;

  constructor(
    private readonly actor: Actor,
    /** Item reason of items that a line brings. */
    private readonly reason: ItemReason,
    private readonly own: Own,
  ) {}

  /** Says a line in place of the previous one. `next` is called when it has been read. */
  say(id: number, next: () => void): void {
    const row = cfg.get_love_treat_dialogue_db(id);
    const spoken = ++this.spoken;
    const seconds = row?.nextDelay || LINE_SECONDS;
    if (row) {
      const npcId = game.mgrLove.getTalkNpcId();
      game.mgrPlot.addFavorability(npcId, row.addFavority ?? 0);
      game.mgrPlot.addRely(npcId, row.addRely ?? 0);
      game.mgrPlot.addTrust(npcId, row.addTrust ?? 0);
      row.effect?.forEach((effect, i) => this.play(effect, row.effectParam?.[i] ?? []));
      this.actor.playBubble(row.dialogue, 'love', { seconds, bUpdate: true });
    }
    theWorld.current?.after(seconds, () => spoken === this.spoken && next());
  }
  hush(): void {
    this.spoken++;
  }

  private play(effect: Effect, [first = '', second = '0']: readonly string[]): void {
    if (effect === 'ADD_ITEM') game.mgrBag.addItemAmount(Number(first), Number(second), this.reason);
    else if (effect === 'ADD_BUFF') game.mgrBuff.addBuff(Number(first));
    else if (effect === 'PLAY_EFFECT') this.show(first, Number(second));
    else this.own[effect]?.(first);
  }
  private show(sign: string, seconds: number): void {
    const node = game.mgrPool.get('animNode', sign);
    if (!node || !this.actor.resNode) return;
    this.actor.resNode.addChild(node);
    theWorld.current?.after(seconds, () => node.isValid && game.mgrPool.put(node));
  }
}
