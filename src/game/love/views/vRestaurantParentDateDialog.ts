import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { addPlayer } from '@/world/role/addPlayer';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { asFamily } from '../bride';
import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import type { LoveEatWithParentDialogueRow, LoveRestaurantWithParentRow } from '../rows';
import { Dinner, PAPER, type Seat } from '../table/Dinner';
import { pileUp } from '../table/pileUp';

/** Scale and height of a sitting figure, whose legs are hidden by the table. */
const SEATED = { scale: 1.04, y: -172 } as const;
const [ROLE, LOVER, MOTHER, FATHER] = [1, 2, 3, 4];
/** The step from which on 雨烟 wears her new coat. */
const NEW_COAT = { stage: 5, progress: 8 } as const;

/** Fullness that the meal brings: as much as a hot pot for which the player pays. */
const A_MEAL = 40;

/** A meal of the player, the girlfriend and the player's parents. It costs nothing. */
export class vRestaurantParentDateDialog extends Dinner {
  declare readonly nodePlayer: Node;
  declare readonly nodeLover: Node;
  declare readonly nodeMother: Node;
  declare readonly nodeFather: Node;
  declare readonly nodeTower: Node;
  restaurantData: LoveRestaurantWithParentRow | undefined;
  player2Node: Record<number, Node> = {};
  player2Spine: Record<number, Spine> = {};
  motherSpine!: Spine;
  fatherSpine!: Spine;
  protected readonly says = { greeting: '很高兴为几位服务!', enjoy: '几位请慢用!' };
  protected readonly look = { waiter: 1, bubble: 100, dishes: -115 };

  constructor(context: { restaurantId: number } & DialogContext) {
    super({ ...context, bImmediately: true });
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // Needed because the menu still shows prices.
    game.mgrTip.showMsgTip('这顿爸付过了，放心点菜');
  }
  protected createRole(): void {
    this.restaurantData = cfg.get_love_restaurant_with_parent_db(this.restaurantId);
    const role = addPlayer(this.nodePlayer, SEATED.scale);
    role.y = SEATED.y;
    role.scaleX *= -1;
    role.play('sit_idle');
    this.motherSpine = seat(this.nodeMother, SPINE_DB_ID.kmother);
    this.fatherSpine = seat(this.nodeFather, SPINE_DB_ID.kfather);
    for (const spine of [this.motherSpine, this.fatherSpine]) spine.trySetSkin('normal2');
    this.player2Node = { [ROLE]: this.nodePlayer, [LOVER]: this.nodeLover, [MOTHER]: this.nodeMother, [FATHER]: this.nodeFather };
    this.player2Spine = {
      [ROLE]: role,
      [LOVER]: seat(this.nodeLover, this.loverFigure(), true),
      [MOTHER]: this.motherSpine,
      [FATHER]: this.fatherSpine,
    };
  }
  private loverFigure(): string {
    const npcId = game.mgrLove.getLoverNpcId();
    if (npcId === LOVER_NPC_ID.GuDaVuz && this.isGuDaVuzNew()) return 'npc_44';
    return cfg.get_plot_npc_db(npcId)?.spineId ?? '';
  }
  isGuDaVuzNew(): boolean {
    const { stage = 0, progress = 0 } = game.mgrLove.getLoverInfo(LOVER_NPC_ID.GuDaVuz) ?? {};
    return stage > NEW_COAT.stage || (stage === NEW_COAT.stage && progress >= NEW_COAT.progress);
  }

  protected lineOf(id: number): LoveEatWithParentDialogueRow | undefined {
    const line = cfg.get_love_eat_with_parent_dialogue_db(id);
    return line && { ...line, dialogue: asFamily(line.dialogue) };
  }
  protected seatOf(player: number): Seat {
    if (!this.player2Node[player]) console.warn(`查询对话节点错误：${player}没有设置对应节点`);
    if (!this.player2Spine[player]) console.warn(`查询spine错误：${player}没有设置对应的spine`);
    const who = this.player2Node[player] ? player : ROLE;
    const paper = { [LOVER]: PAPER.rose, [MOTHER]: PAPER.yellow, [FATHER]: PAPER.blue }[who] ?? PAPER.white;
    return { node: this.player2Node[who]!, spine: this.player2Spine[who]!, paper };
  }
  protected topics() {
    return this.restaurantData;
  }
  /** With each line of the mother, two more pieces of food land in the girlfriend's bowl. */
  protected override onLine({ player }: LoveEatWithParentDialogueRow): void {
    if (player !== MOTHER) return;
    pileUp(this.nodeTower);
    this.later(0.6, () => pileUp(this.nodeTower));
  }

  override onClickItem(menuId: number): void {
    const most = this.restaurantData?.maxAmount ?? Infinity;
    if (!this.isSelected(menuId) && this.selectedMenuIds.length >= most) this.waiterSays(`您点的菜有点多哦, 4个人的话, 建议${most}个菜!`);
    else super.onClickItem(menuId);
  }

  protected endDate1(): void {
    this.closeDialog(true);
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, A_MEAL);
    game.mgrPlayerState.savour([0, A_MEAL, 0], 60);
    game.mgrAtHome.haveSuppedOut();
  }
  protected leaveHungry(): void {
    this.closeDialog(true);
  }
}

function seat(node: Node, figure: string, bMirrored = false): Spine {
  const spine = node.addChild(new Spine(figure));
  spine.y = SEATED.y;
  spine.scale = SEATED.scale;
  if (bMirrored) spine.scaleX *= -1;
  spine.play('sit');
  return spine;
}
