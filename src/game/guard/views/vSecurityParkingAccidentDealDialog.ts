import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { type Fighter, fightDialog, type Reaction } from '@/world/stage/FightDialog';
import { at } from '@/world/stage/place';
import { TapMarker } from '@/world/stage/TapMarker';
import { ROLE_SKIN } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomOne } from '@/zvframework/tools/random';
import {
  E_SECURITY_FIGHTING_DIALOGUE_TYPE as fighting,
  E_SECURITY_INTERACTIVE_TYPE as outcome,
  E_SECURITY_QUARREL_DIALOGUE_TYPE as quarreling,
} from '../DriverTalk';
import { driverOf } from '../parking/AccidentMark';
import type prefab from './vSecurityParkingAccidentDealDialog.prefab';
import type { Accident } from './vSecurityParkingDialog';

type Answer = 'stop' | 'continue' | 'sorry' | 'imputation';

/** A way to deal with the drivers: the guard's words and gesture, and the moments whose lines the drivers say if it goes well or badly. */
interface Way {
  says: readonly string[];
  gesture: Reaction['gesture'];
  good: number;
  bad: number;
  /** Whether the guard is rude, so that the accident isn't settled even if it goes well. */
  bRude?: true;
}
const ways: Readonly<Record<Answer, Way>> = {
  stop: {
    says: ['两位不要再打了，说到底都是我指挥的问题', '别打了，你们不要再打了，这样打是解决不了问题的', '不要打架，大家有话好好说'],
    gesture: 'baoan_sorry',
    good: fighting.TRY_STOP_SUCCESS,
    bad: fighting.TRY_STOP_FAILED,
  },
  continue: {
    says: ['这么大人了一个个的，还这么冲动', '别停，我就爱看热闹', '恼羞成怒还打架，真没素质'],
    gesture: 'baoan_zulan',
    good: fighting.TRY_CONTINUE_NOTHING,
    bad: fighting.TRY_CONTINUE_INJURED,
    bRude: true,
  },
  sorry: {
    says: ['不好意思，因为我的失误耽误了两位的时间', '抱歉各位，我该赔偿会赔偿，请原谅', '对不起，我的疏忽造成了事故，我道歉'],
    gesture: 'baoan_sorry',
    good: quarreling.SORRY_SUCCESS,
    bad: quarreling.SORRY_FAIL,
  },
  imputation: {
    says: ['我指挥没问题，主要是你们两个开的太快了', '你们开的什么车，不会开别开', '看不懂指挥吗？不分左右是不是？'],
    gesture: 'baoan_zulan',
    good: quarreling.IMPUTATION,
    bad: quarreling.IMPUTATION,
    bRude: true,
  },
};

const SCALE = 0.72;
const HEAD = 196;
/** Place of the guard's left hand. */
const HAND = { x: -30, y: 84 } as const;
/** Place of the cars, bumper to bumper. */
const CARS = { x: 84, y: 6 } as const;

/** Two drivers beside their cars, and the guard between them. */
export class vSecurityParkingAccidentDealDialog extends fightDialog<typeof prefab, { accident: Accident }>() {
  protected readonly holds = ['armKey', 'armWiper', 'armHat', 'armKey'];
  protected readonly firstMoment = fighting.JOIN_PRE;
  private answered: Answer | null = null;
  private role!: Figure;
  private readonly titles: [TapMarker, Fighter][] = [];

  protected get who(): readonly [string, string] {
    const { car1, car2 } = this.context.accident;
    return [driverOf(car1), driverOf(car2)];
  }
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    Object.assign(this.steps, {
      QUARRELING_STAGE1: () => this.quarrel(),
      QUARRELING_STAGE2: () => this.playFightStage2('QUARREL_END'),
      QUARREL_END: () => this.playFightEndDialogue('QUARREL_OUT'),
      QUARREL_OUT: () => this.playFightOut(),
    });
    this.context.accident.time = 0;
    this.showCrash();
    if (random() < cfg.get_security_parking_config_db(1)!.fightRaito)
      this.beginFight(randomOne(Object.values(game.mgrSecurityGuard.fightTalkTemplate)) ?? 0);
    else {
      for (const driver of this.fighters) this.anger(driver);
      this.begin('QUARRELING_STAGE1');
    }
  }
  /** Shows the two cars nose to nose, and a hubcap that rolls away. */
  private showCrash(): void {
    const { car1, car2 } = this.context.accident;
    for (const [{ carId }, side] of [
      [car1, -1],
      [car2, 1],
    ] as const) {
      const car = at(this.nodeWreck, side * CARS.x, CARS.y).addChild(picture(`game/parking/${cfg.get_security_car_db(carId)!.prefabName}`));
      Object.assign(car, { scale: 2, angle: side * 90 + side * 4 });
    }
    at(this.nodeWreck, 0, CARS.y).addChild(picture('game/scuffle/crash'));
    const steam = at(this.nodeWreck, 6, CARS.y + 40).addChild(picture('game/parking/steam'));
    tween(steam).to(0.9, { y: 12, opacity: 150 }).to(0.9, { y: 0, opacity: 255 }).repeat().start();
    const hubcap = at(this.nodeWreck, -150, -70);
    hubcap.addChild(picture('game/scuffle/hubcap'));
    tween(hubcap).to(5, { x: -460, y: -120, angle: 900 }).start();
    for (const [onlooker, id, motion] of [
      [this.onlooker1, 'NPCBeggar', 'guzhang'],
      [this.onlooker2, 'DeliveryPerson', 'think'],
    ] as const)
      onlooker.show(id, motion);
  }
  override update(dt: number): void {
    super.update(dt);
    for (const [title, { node }] of this.titles) title.follow(node, true);
  }

  protected createRole(place: Node): void {
    const body = at(place, 0, 0);
    body.scale = SCALE;
    this.role = body.addComponent(Figure);
    // The guard's notepad.
    place.addChild(picture('game/scuffle/notepad'), 3).setPosition(HAND.x, HAND.y);
  }
  protected gesture(name: '' | Reaction['gesture']): void {
    this.role.show(game.mgrGameRole.figure, name || 'baoan_tf_idle', ROLE_SKIN.SECURITY);
  }
  protected openingLine(id: number) {
    return cfg.get_security_fight_pre_dialogue_db(id);
  }
  protected shout({ id }: Fighter, moment: number): string | undefined {
    const { mgrSecurityGuard } = game;
    return (this.isFighting ? mgrSecurityGuard.getFightingDialoge(id, moment) : mgrSecurityGuard.getQuarrelDialoge(id, moment))?.dialogue;
  }

  private quarrel(): void {
    if (!this.isDue()) return;
    const speaker = this.nextToSpeak();
    speaker.speaking.say(this.shout(speaker, quarreling.JOIN_PRE) ?? '', 2);
    if (!this.nodeBtns.active) this.offer('道 歉', '推 责');
  }
  override onTouchButtonLeft(): void {
    super.onTouchButtonLeft();
    this.reactInQuarrel('sorry');
  }
  override onTouchButtonRight(): void {
    super.onTouchButtonRight();
    this.reactInQuarrel('imputation');
  }
  private reactInQuarrel(answer: Answer): void {
    if (this.state === 'QUARRELING_STAGE1') this.react(this.wayOf(answer), 'QUARRELING_STAGE2');
  }
  protected reactionTo(side: 'left' | 'right'): Reaction {
    return this.wayOf(side === 'left' ? 'stop' : 'continue');
  }
  private wayOf(answer: Answer): Reaction {
    this.answered = answer;
    const { stopFightRaito, continueFightRatio, sorryQuarrelRatio } = cfg.get_security_parking_config_db(1)!;
    const chances: Record<Answer, number> = { stop: stopFightRaito, continue: continueFightRatio, sorry: sorryQuarrelRatio, imputation: 0 };
    const { says, bRude, ...way } = ways[answer];
    return { ...way, says: randomOne(says)!, chance: chances[answer], bSettles: !bRude };
  }

  protected override onLeaving(driver: Fighter): void {
    const kind = this.kindOfEnd();
    if (game.mgrSecurityGuard.isHaveParkingStroy(driver.id, kind))
      this.titles.push([new TapMarker(this.nodeMarks, '交谈', () => this.talk(driver.id, kind), { above: HEAD }), driver]);
  }
  private kindOfEnd(): number {
    if (this.answered === 'stop') return this.bSuccessful ? outcome.FIGHT_GOOD : outcome.FIGHT_BAD;
    if (this.answered === 'continue') return outcome.FIGHT_BAD;
    return this.bSuccessful ? outcome.QUARREL_GOOD : outcome.QUARREL_BAD;
  }
  private talk(id: string, kind: number): void {
    game.GameProxy.playStory(game.mgrSecurityGuard.randomOneParkingStoryId(id, kind));
  }

  protected notifyMainResult(): void {
    const [message, says] = this.result();
    MsgHandler.sendMsg(message, says);
    game.mgrTip.showMsgTip(says.endsWith(':') ? `${says} 没人信!` : says);
    this.closeDialog(true);
  }
  private result(): readonly ['PARKING_ACCIDENT_SUCCESSFUL' | 'PARKING_ACCIDENT_FAILED' | 'PARKING_ACCIDENT_COMPAINT', string] {
    const { answered, bSuccessful } = this;
    const bComplaint = random() < cfg.get_security_parking_config_db(1)!.complaintRaito;
    if (answered === 'imputation')
      return bComplaint ? ['PARKING_ACCIDENT_COMPAINT', '你由于推卸责任导致被投诉'] : ['PARKING_ACCIDENT_FAILED', '推卸责任:'];
    if (answered === 'sorry')
      return bSuccessful ? ['PARKING_ACCIDENT_SUCCESSFUL', '你主动道歉让客人消了气'] : ['PARKING_ACCIDENT_FAILED', '客人在气头上，没有接受你的道歉'];
    if (answered === 'stop')
      return bSuccessful ? ['PARKING_ACCIDENT_SUCCESSFUL', '你成功劝阻了二人打架'] : ['PARKING_ACCIDENT_FAILED', '二人不听你的劝阻'];
    if (bSuccessful) return ['PARKING_ACCIDENT_FAILED', '二人都觉得对方问题很大，没有注意你的问题'];
    return bComplaint
      ? ['PARKING_ACCIDENT_COMPAINT', '二人停手并将矛头指向了你，并在临走时投诉了你']
      : ['PARKING_ACCIDENT_FAILED', '二人继续动手并不小心波及到了你'];
  }
}
