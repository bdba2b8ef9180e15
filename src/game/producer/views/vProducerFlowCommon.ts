import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import { stopTweens, tween } from '@/engine/tween';
import { show, words } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatMoney } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { PERSON_TYPE, type PersonType, ProducerGameFlow, type STAGE } from '../flow';
import type prefab from './vProducerFlowCommon.prefab';

const RISE = 50;
const SECONDS = 1.5;
const captions = { [PERSON_TYPE.programmer]: '程序：', [PERSON_TYPE.painter]: '美术：', [PERSON_TYPE.designer]: '策划：' } as const;

const way = [
  { icon: 'busts-in-silhouette', from: ProducerGameFlow.hireInitial },
  { icon: 'desktop-computer', from: ProducerGameFlow.devPlan },
  { icon: 'magnifying-glass-tilted-left', from: ProducerGameFlow.testPlan },
  { icon: 'rocket', from: ProducerGameFlow.onlinePlan },
] as const;

/** Shows money, people and stage of the project, once its kind and theme are chosen. */
export class vProducerFlowCommon extends view<typeof prefab>() {
  private income = 0;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_PRODUCER_PERSON_ID_CHANGE: ({ personId, count }) => this.tellPerson(cfg.get_producer_person_db(personId)?.type, count),
      MSG_PRODUCER_PERSON_TYPE_CHANGE: ({ personType, count }) => this.tellPerson(personType, count),
      MSG_PRODUCER_INPUT_CHANGE: ({ num }) => this.tellInput(num),
    });
  }
  private labelOf(type: PersonType): Label {
    return { [PERSON_TYPE.programmer]: this.labelProgrammer, [PERSON_TYPE.painter]: this.labelPainter, [PERSON_TYPE.designer]: this.labelDesigner }[
      type
    ];
  }

  /** Shows the present numbers. `extra`: 元 that a plan would add to the costs. */
  @requireResourceLoaded
  refresh(extra = 0): void {
    const info = game.mgrProducer.getInfo();
    if (!info) return;
    const input = Math.round(info.input + extra);
    this.labelBudget.string = `预算成本：${formatMoney(info.budget)}`;
    this.labelInput.string = `当前投入：${formatMoney(input)}`;
    this.labelInput.node.color = input > info.budget ? color.tomatoDark : color.ink;
    this.countIncome(Math.round(info.profit - info.input - extra));
    this.labelType.string = `游戏类型：${cfg.get_producer_game_type_db(info.typeId)?.name ?? ''}`;
    this.labelTheme.string = `游戏主题：${cfg.get_producer_game_theme_db(info.themeId)?.name ?? ''}`;
    this.showWay(info.flow);
    this.nodePerson.active = info.flow > ProducerGameFlow.hireInitial;
    for (const type of Object.values(PERSON_TYPE)) {
      const count = info.persons.filter(({ id }) => cfg.get_producer_person_db(id)?.type === type).length;
      this.labelOf(type).string = `${captions[type]}${count}`;
    }
  }
  private showWay(flow: number): void {
    for (const [i, { icon, from }] of way.entries()) {
      const sprite = this[`spriteStep${(i + 1) as STAGE}`];
      const next = way[i + 1]?.from ?? Number.POSITIVE_INFINITY;
      show(sprite, `icon/${flow >= next ? 'check-mark-button' : icon}`);
      sprite.node.opacity = flow >= from ? 255 : 90;
      sprite.node.scale = flow >= from && flow < next ? 1.2 : 1;
    }
  }
  private countIncome(goal: number): void {
    const from = this.income;
    stopTweens(this.labelIncome.node);
    tween(this.labelIncome.node)
      .over(1, (part) => this.showIncome(Math.round(from + (goal - from) * part)))
      .start();
  }
  private showIncome(income: number): void {
    this.income = income;
    this.labelIncome.string = `盈利：${formatMoney(income)}`;
    this.labelIncome.node.color = income < 0 ? color.tomatoDark : color.leafDark;
  }

  private tellPerson(type: PersonType | undefined, count: number): void {
    if (type && this.nodePerson.activeInHierarchy) this.tip(this.labelOf(type), count, 5.5);
  }
  private tellInput(num: number): void {
    this.tip(this.labelInput, Math.round(num), this.labelInput.node.width / 2 + 5);
  }
  /** Lets a number rise beside the reading that it has changed. */
  private tip(beside: Label, count: number, aside: number): void {
    const bGood = beside === this.labelInput ? count <= 0 : count >= 0;
    const { node } = words(count > 0 ? `+${count}` : String(count), 'number', {
      size: 20,
      color: bGood ? 0x8fe07a : 0xff9a8a,
      outline: { color: color.ink, width: 5 },
    });
    const place = this.nodeTips.toLocal(beside.node.toWorld({ x: aside, y: 0 }));
    this.nodeTips.addChild(node).setPosition(place.x, place.y);
    tween(node).by(SECONDS, { y: RISE }).removeSelf().start();
  }

  onTouchButtonReview(): void {
    game.mgrDirector.openDialog('vProducerReviewDialog');
  }
}
