import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { RoundTableProbability, randomOne } from '@/zvframework/tools/random';
import type { Given } from '@/zvframework/view/view';
import { dialog } from '@/zvframework/view/view';
import { gradeOf } from '../parts/grades';
import { showPart } from '../parts/partSlot';
import { showForAWhile } from '../parts/showForAWhile';
import type prefab from './vCarAssemblePartCompoundDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_car_part_compound;
const MASTER = { who: 'NPCRepair', says: '听，敲一下，不哑。' } as const;
const DONE = '<outline color=#000000 width=2>合成成功<color=#fa913d></c>,获得以下零件</outline>';
const RARE = 3;
const SHOWN = 4;
const COST = 5;
const RESULTS = [1, 2, 3, 4] as const;
const COSTS = [1, 2, 3, 4, 5] as const;
const words = ['少的那件去哪儿了？在里头，撑着呢。', '（咚咚）炉子说：再来一炉。', '别凑太近，它会打嗝。'] as const;

/** 谢师傅's furnace: melts two parts into a random one, or exchanges five parts of a grade for a chosen one. */
export class vCarAssemblePartCompoundDialog extends dialog<typeof prefab>() {
  private selectPartId1 = 0;
  private selectPartId2 = 0;
  private resultParts: { partId: number; weight: number }[] = [];
  private selectSpecialPartId = 0;
  private selectedSpecialCostPartIds: number[] = [];

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.figureRepair.show('NPCRepair', 'idle');
    this.labelRepair.string = randomOne(words)!;
    this.tabsMenu.fOnChosen = (page) => {
      this.nodePageNormal.active = page === 0;
      this.nodePageSpecial.active = page === 1;
    };
    for (const n of RESULTS) this[`buttonPreview${n}`].registerOnTouchCallback(() => this.checkPre(n - 1));
    for (const n of COSTS) this[`buttonAdd${n}`].registerOnTouchCallback(() => this.selectSpecialCostPart());
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_AD_EVENT_SUCCESSD]: ({ adEventId }) => adEventId === VIDEO && this.comPound(true),
    });
    this.buttonAdCompound.node.active = game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    this.refreshSelectPart();
    this.refreshSpecialPart();
  }
  private tip(says: string): void {
    game.mgrTip.showMsgTip(says);
  }
  private pick(context: Omit<Given<'vCarAssembleAddPartDialog'>, 'bHave'>): void {
    game.mgrDirector.openDialog('vCarAssembleAddPartDialog', { bHave: true, ...context });
  }

  // ——— two parts combined into one

  private selectInputs(): void {
    this.pick({
      bCompound: true,
      selectCount: 2,
      selectedPartIds: [this.selectPartId1, this.selectPartId2].filter(Boolean),
      fOnClick: ([first = 0, second = 0]: number[]) => {
        this.selectPartId1 = first;
        this.selectPartId2 = second;
        this.refreshSelectPart();
      },
    });
  }
  private refreshSelectPart(): void {
    const { selectPartId1: first, selectPartId2: second } = this;
    showPart(this.paperInput1, this.iconInput1, first);
    showPart(this.paperInput2, this.iconInput2, second);
    this.nodeAdd1.active = !first;
    this.nodeAdd2.active = !second;
    const bBoth = first > 0 && second > 0;
    this.nodeBefore.active = !bBoth;
    this.nodeAfter.active = bBoth;
    this.resultParts = bBoth ? game.mgrCarModification.calcPartCompoundResult(first, second).slice(0, SHOWN) : [];
    lookLike(this.buttonCompound, this.whyNot() ? 'off' : 'main');
    const total = this.resultParts.reduce((sum, { weight }) => sum + weight, 0);
    for (const n of RESULTS) {
      const result = this.resultParts[n - 1];
      this[`nodeResult${n}`].active = result !== undefined;
      if (!result) continue;
      const part = cfg.get_car_part_db(result.partId)!;
      showPart(this[`paperResult${n}`], this[`iconResult${n}`], part.id);
      this[`nodeLight${n}`].active = part.level >= RARE;
      this[`labelResultName${n}`].string = part.name;
      this[`labelRatio${n}`].string = `${Math.floor((10_000 * result.weight) / total) / 100}%`;
      this[`labelRatio${n}`].node.color = gradeOf(part).ink;
    }
  }
  private checkPre(index: number): void {
    const part = cfg.get_car_part_db(this.resultParts[index]?.partId ?? 0);
    if (!part) return;
    this.labelPre.string = part.desc;
    this.nodePre.x = this[`nodeResult${RESULTS[index]!}`].x - 140;
    showForAWhile(this.nodePre);
  }

  /** Returns why the two parts can't be melted; undefined if they can. */
  private whyNot(): string | undefined {
    const { selectPartId1: first, selectPartId2: second } = this;
    if (!first || !second) return '请添加两个用于合成的基础配件！';
    return this.isHeld([first, second]) && this.resultParts.length > 0 ? undefined : '配件不足！';
  }
  private isHeld(parts: readonly number[]): boolean {
    return parts.every((id) => game.mgrBag.getItemAmount(id) >= parts.filter((other) => other === id).length);
  }
  private comPound(bAd = false): void {
    const why = this.whyNot();
    if (why) {
      this.tip(why);
      return;
    }
    const draw = () => RoundTableProbability(this.resultParts, 'weight')!.partId;
    const gains = bAd ? [draw(), draw()] : [draw()];
    for (const id of [this.selectPartId1, this.selectPartId2]) game.mgrBag.addItemAmount(id, -1, '');
    this.gain(gains);
    this.selectPartId1 = 0;
    this.selectPartId2 = 0;
    this.refreshSelectPart();
  }
  private gain(partIds: readonly number[]): void {
    for (const id of partIds) game.mgrBag.addItemAmount(id, 1, '');
    game.mgrTask.commitData('MSG_COMPOUND_CAR_PART', partIds.length);
    game.mgrSound.play(SOUND.wrenchClang);
    this.labelRepair.string = randomOne(words)!;
    tween(this.nodeWords).to(0.08, { scale: 1.12 }).to(0.2, { scale: 1 }).start();
    game.mgrDirector.openDialog('vCarDisassembleResultDialog', {
      datas: partIds.map((itemId) => ({ itemId, amount: 1 })),
      desc: DONE,
      keeper: MASTER,
    });
  }

  // ——— five parts for one of the player's choice

  private refreshSpecialPart(): void {
    const part = cfg.get_car_part_db(this.selectSpecialPartId);
    showPart(this.paperSpecial, this.iconSpecial, this.selectSpecialPartId);
    this.nodeSpecialAdd.active = !part;
    this.nodeSpecialLight.active = (part?.level ?? 0) >= RARE;
    this.labelSpecialName.string = part ? `${part.name}（${gradeOf(part).says}）` : '想要哪一件？';
    for (const n of COSTS) {
      const partId = this.selectedSpecialCostPartIds[n - 1] ?? 0;
      showPart(this[`paperCost${n}`], this[`iconCost${n}`], partId);
      this[`nodeCostAdd${n}`].active = !partId;
    }
    lookLike(this.buttonSpecialCompound, this.whyNotSpecial() ? 'off' : 'main');
  }
  private selectSpecialCostPart(): void {
    const wanted = cfg.get_car_part_db(this.selectSpecialPartId);
    if (!wanted) {
      this.tip('需要先选择要定向合成的装备！');
      return;
    }
    this.pick({
      bSelectFive: true,
      partLevel: wanted.level,
      selectCount: COST,
      selectedPartIds: this.selectedSpecialCostPartIds.filter((id) => cfg.get_car_part_db(id)?.level === wanted.level),
      fOnClick: (partIds: number[]) => this.putCost(partIds),
    });
  }
  private putCost(partIds: readonly number[]): void {
    this.selectedSpecialCostPartIds = partIds.slice(0, COST);
    this.refreshSpecialPart();
  }
  private putSpecialCostParts(): void {
    const wanted = cfg.get_car_part_db(this.selectSpecialPartId);
    if (!wanted) {
      this.tip('需要先选择要定向合成的装备！');
      return;
    }
    const same = Object.values(cfg.get_car_part_db_map()).filter(({ level }) => level === wanted.level);
    this.putCost(same.flatMap(({ id }) => Array<number>(Math.min(COST, Math.max(0, game.mgrBag.getItemAmount(id)))).fill(id)));
  }
  private whyNotSpecial(): string | undefined {
    const wanted = cfg.get_car_part_db(this.selectSpecialPartId);
    const cost = this.selectedSpecialCostPartIds;
    if (!wanted) return '请先选择要定向合成的特殊部件！';
    if (cost.length < COST || cost.some((id) => cfg.get_car_part_db(id)?.level !== wanted.level)) return '需要选择5个同品级的配件才能定向合成哦！';
    return this.isHeld(cost) ? undefined : '配件不足！';
  }
  private compoundSpecial(): void {
    const why = this.whyNotSpecial();
    if (why) {
      this.tip(why);
      return;
    }
    for (const id of this.selectedSpecialCostPartIds) game.mgrBag.addItemAmount(id, -1, '');
    this.gain([this.selectSpecialPartId]);
    this.selectSpecialPartId = 0;
    this.putCost([]);
  }

  // ——— buttons

  onTouchButtonNormalAdd1(): void {
    this.selectInputs();
  }
  onTouchButtonNormalAdd2(): void {
    this.selectInputs();
  }
  onTouchButtonCompound(): void {
    if (!this.bClosing) this.comPound();
  }
  onTouchButtonAdCompound(): void {
    const why = this.whyNot();
    if (why) this.tip(why);
    else game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  onTouchButtonSpecialAdd(): void {
    game.mgrDirector.openDialog('vCarAssembleAddPartDialog', {
      selectCount: 1,
      fOnClick: ([partId = 0]: number[]) => {
        this.selectSpecialPartId = partId;
        this.refreshSpecialPart();
      },
    });
  }
  onTouchButtonPut(): void {
    this.putSpecialCostParts();
  }
  onTouchButtonSpecialCompound(): void {
    if (!this.bClosing) this.compoundSpecial();
  }
  onTouchButtonBook(): void {
    game.mgrDirector.openDialog('vCarAssembleHandbookDialog');
  }
  onTouchButtonTip(): void {
    if (this.nodeTip.active) this.nodeTip.active = false;
    else showForAWhile(this.nodeTip);
  }
}
