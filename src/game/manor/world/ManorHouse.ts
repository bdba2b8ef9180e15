/*
 * Shows the cottage in its chosen look, with smoke, and lets the player in. Loading draws the
 * first picture; after that, updateInSight compares the chosen look with `houseId` and swaps the
 * picture when they differ. In game mode it also puts up a title. A click on it takes the first
 * that applies: a deed from `meet`, a choice among the family's talks, or the story at the door.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { Actor, depthOf } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { theWorld } from '@/world/actors/theWorld';
import { DOORSTEP } from '@/world/building/walls';
import { game } from '@/zvframework/game';
import { meet } from '@/zvframework/leadTo';
import { catchEarlyTap } from '@/zvframework/view/lateTap';
import { COTTAGE } from '../land/ground';
import { MANOR_GRID_W } from '../rows';

/** The original look of the cottage. */
const FOUND = 'game/manor/house-red';
const HEIGHT = 262;
/**
 * Where a puff starts, counted from the lower left corner of the picture.
 */
const CHIMNEY = [233, 268] as const;
const PUFFS = 3;
const AT_THE_DOOR = 19_004_350;
/** Story at the door while the family has something to say to the player. */
const AWAITED = 315_103_090;
/** Distance at which the player can knock. */
const REACH = 100;

/** The cottage, in its chosen look. */
export class ManorHouse extends Actor {
  readonly colLen = COTTAGE.cols;
  readonly rowLen = COTTAGE.rows;
  /** The look shown; 0 for the original one. */
  houseId = 0;
  private nodeIcon!: Node;

  constructor(parent: Node) {
    super('ManorHouse', 0, parent);
  }
  override loadBaseData(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    this.setAnchorPoint(0, 0);
    this.setContentSize(this.colLen * MANOR_GRID_W, HEIGHT);
  }
  override loadRes(): void {
    const node = new ActorResNode(this);
    this.nodeIcon = node.addChild(picture(FOUND));
    this.nodeIcon.setAnchorPoint(0, 0);
    for (let i = 0; i < PUFFS; i++) this.smoke(node, i);
    this.setResNode(node);
  }
  /** A puff of smoke from the chimney. */
  private smoke(node: Node, i: number): void {
    const puff = node.addChild(picture('game/manor/puff'), 1);
    const [x, y] = CHIMNEY;
    // Both delays together make all rounds equally long, so the puffs keep their distance when
    // they repeat. With three puffs the delays add up to 1.8 and a round takes 4.5 seconds; the
    // puffs start after 0, 0.9 and 1.8.
    tween(puff)
      .set({ x, y, scale: 0.5, opacity: 0 })
      .delay(0.9 * i)
      .to(0.3, { opacity: 230 })
      .to(2.4, { x: x + 34, y: y + 82, scale: 1.5, opacity: 0 }, ease.sineOut)
      .delay(0.9 * (PUFFS - 1 - i))
      .repeat()
      .start();
  }
  override tryUpdateZIndex(): void {
    // In game mode the depth is taken at the doorstep instead of the lower edge, so that people at
    // the door are drawn in front.
    this.zIndex = depthOf(this.y + (theWorld.current?.bGameMode ? DOORSTEP : 0));
  }

  override updateInSight(): void {
    // refreshHouse needs `nodeIcon`, which doesn't exist before loadRes.
    if (!this.isResLoaded()) return;
    this.refreshHouse();
    if (!theWorld.current?.bGameMode) return;
    const { x, y, width } = this;
    const place = { interactiveDisX: REACH, interactiveDisY: REACH, titleOffsetX: width / 2, titleOffsetY: 100, effX: x + width / 2, effY: y };
    this.showSpecialInteractiveTitle({
      label: '进入小屋',
      kind: 'talk',
      place,
      onClick: () => this.comeHome(),
    });
  }
  /** Offers the talks with the family first. The player may also go straight in. */
  private comeHome(): void {
    const { GameProxy, mgrPlot } = game;
    const tag = this.interactiveName;
    const deed = meet(tag);
    if (deed) {
      deed();
      catchEarlyTap();
      return;
    }
    const goIn = () => void GameProxy.playStory(AT_THE_DOOR, '', [], null, tag);
    const talks = mgrPlot.getTaskOptions(tag);
    if (talks.length === 0) {
      goIn();
      return;
    }
    const options = [...talks.map(({ content }) => ({ content, bTask: true })), { content: '先进去' }];
    // Choices count from 1. With two talks, 3 is the added option: talks[2] is undefined, so the
    // player goes in.
    GameProxy.playStory(AWAITED, '', options, (chosen, stage) => (talks[chosen - 1] ? talks[chosen - 1]!.callback(stage ?? null) : goIn()), tag);
  }
  private refreshHouse(): void {
    const chosen = game.mgrHouseManor.getManorHouseId();
    if (!chosen || chosen === this.houseId) return;
    // Going from 0 to a first look is silent, as when a saved choice is shown after loading. A
    // change from look 2 to look 3 gives the tip.
    if (this.houseId) game.mgrTip.showMsgTip('房屋更换成功！');
    // Kept even if the row has no picture. Otherwise the same look would be tried again at every
    // update.
    this.houseId = chosen;
    const img = cfg.get_manor_house_db(chosen)?.img;
    if (img) show(this.nodeIcon.getComponent(Sprite)!, img);
  }
}
