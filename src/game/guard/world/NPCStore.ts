import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Offence } from '@/world/actors/Actor';
import { NPCBase } from '@/world/actors/NPCBase';
import { PathWalk } from '@/world/actors/PathWalk';
import { Resident } from '@/world/actors/Resident';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { random } from '@/zvframework/tools/random';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { disguiseOf } from '../theft';
import { NEAR } from './NPCStealPeople';

const THIEF_STATE = { IN_CUSTODY: 1, IN_STORE: 2, GO_TO_TARGET: 3, STEALING: 4, PRETENDING: 5, ESCAPE: 6, BECATCHED: 7 } as const;
type State = (typeof THIEF_STATE)[keyof typeof THIEF_STATE];

/** Chance of a theft on a patrol. */
const THEFT_CHANCE = 1 / 3;
/** Seconds from the start of the patrol until the theft. */
const THEFT_DELAY = 20;
const FADES = 1;
/** The thief's place among the bystanders, measured from the scene of the theft. */
const AMONG = { x: 150, y: -50 } as const;
/** The story with the note on his counter, which is told while he is away. */
const NOTE = 321_003_900;
/** Opacity that hides him, but keeps his shop on the map. */
const UNSEEN = 1;
/** End of his escape: his own shop. */
const HOME = 'BuildingStore';

/** 小贾 of 有福杂货. Now and then he steals from himself, to see whether anybody notices. */
export class NPCStore extends Resident {
  private state: State = THIEF_STATE.IN_STORE;
  /** During a theft the id of its row in `thief_trigger_db`; afterwards the day on which he was caught. */
  private param = 0;
  private patrol = 0;
  /** Seconds until the theft. */
  private theftIn = 0;
  private readonly way = new PathWalk();

  override loadBaseData(): void {
    super.loadBaseData();
    const saved = game.mgrGame.getNpcState(this.name, this.id);
    this.state = (saved?.state as State | undefined) || THIEF_STATE.IN_STORE;
    this.param = Number(saved?.param) || 0;
    this.bGlobalUpdate = true;
    MsgHandler.registerListeners(this, {
      MSG_RECEIVE_THEFT_TASK: () => this.become(THIEF_STATE.PRETENDING),
      MSG_EXPOSE_THIEF: () => this.become(THIEF_STATE.ESCAPE),
    });
  }
  protected override get figure(): string | undefined {
    return this.state === THIEF_STATE.PRETENDING ? (this.disguise?.spineId ?? super.figure) : super.figure;
  }
  private get disguise() {
    return disguiseOf(this.param);
  }
  private get isHome(): boolean {
    return this.state === THIEF_STATE.IN_STORE;
  }

  private become(state: State): void {
    const bOther = state === THIEF_STATE.PRETENDING || this.state === THIEF_STATE.PRETENDING;
    this.state = state;
    this.way.begin();
    this.hideInteractiveTitle();
    if (bOther) this.dropResNode();
    this.keep();
  }
  private keep(): void {
    game.mgrGame.setNpcState(this.name, this.id, this.x, this.y, this.state, this.param);
  }
  private stand({ x, y }: Point): void {
    this.setPosition(x, y);
  }

  // ——— the theft

  override get moveSpeed(): number {
    return this.state === THIEF_STATE.ESCAPE ? 95 : super.moveSpeed;
  }
  override playMoveAnim(dt: number): void {
    if (this.state === THIEF_STATE.ESCAPE) this.resNode?.spine?.play('run2');
    else super.playMoveAnim(dt);
  }
  override update(dt: number): void {
    if (this.isHome) {
      super.update(dt);
      this.planTheft(dt);
    } else if (this.state === THIEF_STATE.ESCAPE) {
      const door = game.mgrGame.getPathPointData(HOME);
      if (door) this.way.step(this, door, dt);
    } else if (this.state === THIEF_STATE.BECATCHED) {
      this.opacity = Math.max(0, this.opacity - (255 / FADES) * dt);
      if (this.opacity === 0) this.vanish();
    }
  }
  /** Hides him until the next morning. */
  private vanish(): void {
    this.opacity = 0;
    this.stand(this.home);
    this.param = game.mgrGameTimer.getCurDayIndex();
    this.become(THIEF_STATE.IN_CUSTODY);
  }
  /** Returns the note in his shop while he is away, else null. */
  tells(): { storyId: number; bAlone: boolean } | null {
    return this.state === THIEF_STATE.IN_CUSTODY ? { storyId: NOTE, bAlone: false } : null;
  }
  private planTheft(dt: number): void {
    const { mgrSecurityGuard } = game;
    if (!mgrSecurityGuard.isWorking()) return;
    if (this.patrol !== mgrSecurityGuard.patrolStart) {
      this.patrol = mgrSecurityGuard.patrolStart;
      this.theftIn = random() < THEFT_CHANCE ? THEFT_DELAY : Number.POSITIVE_INFINITY;
    }
    this.theftIn -= dt;
    if (this.theftIn <= 0 && !DialogBase.hasDialogExists() && !this.acting) this.steal();
  }
  /** Steals at one of the two places nearest to the player. */
  steal(): void {
    this.theftIn = Number.POSITIVE_INFINITY;
    const role = GameController.ins?.role;
    const places = Object.values(cfg.get_thief_trigger_db_map()).map(({ id, pathPoint }) => ({
      id,
      pathPoint,
      at: game.mgrGame.getPathPointData(pathPoint),
    }));
    const far = ({ at }: (typeof places)[number]) => (at && role ? pDistance(at, role) : Number.POSITIVE_INFINITY);
    const place = places.sort((a, b) => far(a) - far(b))[random(0, 1)];
    if (!place?.at) return;
    this.param = place.id;
    const among = { x: place.at.x + AMONG.x, y: place.at.y + AMONG.y };
    this.stand(game.mgrGame.isWalkable(among) ? among : place.at);
    this.opacity = 0;
    this.become(THIEF_STATE.STEALING);
    MsgHandler.sendMsg('MSG_THEFT_HAPPENING', place.id);
    game.mgrTip.alertPrompt2('提示', '有福杂货被偷了，去看看吗?', '不去', '去看看', null, () => {
      game.mgrSecurityGuard.receiveStealTask();
      leadTo(place.pathPoint);
    });
  }

  override updateLazy(): void {
    const { IN_CUSTODY, IN_STORE, PRETENDING, ESCAPE, BECATCHED } = THIEF_STATE;
    const { mgrSecurityGuard, mgrGameTimer } = game;
    if (this.isHome) {
      super.updateLazy();
      return;
    }
    // Saves his position, so that a loaded game finds him there.
    this.keep();
    if (this.state === IN_CUSTODY) {
      this.opacity = UNSEEN;
      if (mgrGameTimer.getCurDayIndex() === this.param) this.showGenerallInteractiveTitle();
      else this.become(IN_STORE);
      return;
    }
    // The end of the patrol ends the chase.
    if (!mgrSecurityGuard.isWorking() && this.state !== BECATCHED) {
      this.vanish();
      return;
    }
    if (this.state === PRETENDING) {
      this.opacity = 255;
      this.showSpecialInteractiveTitle({ label: '嫌疑人', kind: 'task', place: NEAR, onClick: () => this.talk() });
    } else if (this.state === ESCAPE) {
      this.opacity = 255;
      this.showSpecialInteractiveTitle({ label: '逮捕', kind: 'task', place: NEAR, onClick: () => this.arrest() });
    } else this.hideInteractiveTitle();
  }
  override get offence(): Offence | null {
    const { mgrSecurityGuard } = game;
    if (this.state === THIEF_STATE.ESCAPE) return { kind: 'special', says: '他跑了，追!', at: this };
    if (this.state !== THIEF_STATE.PRETENDING) return null;
    const silent = Object.values(mgrSecurityGuard.getPeoples()).filter(({ bGetedClue }) => !bGetedClue).length;
    return { kind: 'special', says: silent > 0 ? `还有${silent}个人没问` : '都问过了，谁在装?', at: mgrSecurityGuard.getTriggerPathPoint() };
  }
  private talk(): void {
    const { disguise } = this;
    if (!disguise) return;
    const storyId =
      'storyId' in disguise ? disguise.storyId : game.mgrSecurityGuard.isCollectEnoughClue() ? disguise.finishStoryId : disguise.notFinishStoryId;
    game.GameProxy.playStory(storyId);
  }
  private arrest(): void {
    if (this.state !== THIEF_STATE.ESCAPE) return;
    this.become(THIEF_STATE.BECATCHED);
    this.playBubble('别抓别抓！我就试试门牢不牢！');
    game.mgrSecurityGuard.finisCatchThief();
  }
}
NPCBase.registerNpcLogicEntity('NPCStore', NPCStore);
