import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { Figure } from '@/kit/figure';
import { addPlayer } from '@/world/role/addPlayer';
import { type Fighter, fightDialog, type Reaction } from '@/world/stage/FightDialog';
import { at } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { FIGHT_RESULT, E_MAP_EVENT_FIGHTING_DIALOGUE_TYPE as moments } from '../mgrMapEvent';
import type prefab from './vMapFightDialog.prefab';

const SCALE = 0.72;
const HEAD = 268;
/** Spectators of the fight: figure, animation and line. The last is a waiter who wants his bill paid. */
const onlookers = [
  ['NPCGoBangGenius', 'talk', '……这不是打架吗？'],
  ['Toilet', 'guzhang', '让了一刻钟了，瓜子都没了。'],
  ['NPCChessCommunicationPart', 'think', '左边那位，用词更讲究。'],
  ['waiter', 'sad', '一共才十二块……'],
] as const;
/** Seconds between two lines of spectators, and seconds that a line stays. */
const [MUTTER, STAYS] = [4.2, 3.2] as const;

type Choice = 'stop' | 'continue';
/**
 * The player's two choices: `type` of their line in `event_fighting_selfdialogue_db`, gesture, and the shouts and messages for success and failure.
 */
const choices = {
  stop: { type: 2, gesture: 'baoan_sorry', good: moments.TRY_STOP_SUCCESS, bad: moments.TRY_STOP_FAILED, tips: ['劝架成功', '劝架失败'] },
  continue: {
    type: 1,
    gesture: 'baoan_zulan',
    good: moments.TRY_CONTINUE_INJURED,
    bad: moments.TRY_CONTINUE_NOTHING,
    tips: ['拱火成功', '拱火失败'],
  },
} as const;

/** A fight between two visitors of the new district. `fOnCloseCb` gets its result, one of `FIGHT_RESULT`. */
export class vMapFightDialog extends fightDialog<typeof prefab, { fOnCloseCb?: (result: number) => void }>() {
  protected readonly holds = ['armNote', 'armPhone', 'armNote', 'armPurse'];
  protected readonly firstMoment = moments.JOIN_PRE;
  protected readonly who = this.spineIds();
  private choice: Choice = 'stop';
  private role!: Spine;
  private muttered = 0;

  private spineIds(): readonly [string, string] {
    const [left, right] = game.mgrMapEvent.fightNpcIds.map((id) => cfg.get_pedestrain_new_map_db(id)!.spineId);
    return [left ?? 'p12', right ?? 'p18'];
  }
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const [i, [id, motion]] of onlookers.entries()) this.onlooker(i).show(id, motion);
    Timer.callLoop(MUTTER, () => this.mutter(), this);
    this.beginFight(randomOne(Object.values(game.mgrMapEvent.fightTalkTemplate)) ?? 0);
  }
  private onlooker(i: number): Figure {
    return this[`onlooker${(i + 1) as 1 | 2 | 3 | 4}`];
  }
  /** Lets the next spectator speak while the fight goes on. */
  private mutter(): void {
    if (!this.isFighting) return;
    const i = this.muttered++ % onlookers.length;
    const { x, y, scaleY } = this.onlooker(i).node;
    const speaking = at(this.nodeMarks, x, y).addComponent(Speaking);
    speaking.head = HEAD * scaleY;
    // Moves the bubble towards the middle of the screen, where there is room for it.
    speaking.beside = -8 * Math.sign(x);
    speaking.say(onlookers[i]![2], STAYS);
  }
  protected createRole(place: Node): void {
    this.role = addPlayer(place, SCALE);
  }
  protected gesture(name: '' | Reaction['gesture']): void {
    this.role.play(name || 'ty_idle', !name);
  }
  protected openingLine(id: number) {
    return cfg.get_event_fight_pre_dialogue_db(id);
  }
  protected shout(_who: Fighter, moment: number): string | undefined {
    return game.mgrMapEvent.getFightingDialoge(moment)?.dialogue;
  }
  protected reactionTo(side: 'left' | 'right'): Reaction {
    this.choice = side === 'left' ? 'stop' : 'continue';
    const { type, gesture, good, bad } = choices[this.choice];
    const { stopFightRaito, continueFightRatio } = cfg.get_security_parking_config_db(1)!;
    const own = Object.values(cfg.get_event_fighting_selfdialogue_db_map()).filter((row) => row.type === type);
    const bSettles = this.choice === 'stop';
    return { says: randomOne(own)?.dialogue ?? '', gesture, chance: bSettles ? stopFightRaito : continueFightRatio, good, bad, bSettles };
  }
  protected override onAnswer(): void {
    game.mgrTip.showMsgTip(choices[this.choice].tips[this.bSuccessful ? 0 : 1]);
  }
  protected notifyMainResult(): void {
    this.context.fOnCloseCb?.(this.bSuccessful ? FIGHT_RESULT.good : FIGHT_RESULT.bad);
    this.closeDialog(true);
  }
}
