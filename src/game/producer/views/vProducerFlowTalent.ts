import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { formatMoney } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type prefab from './vProducerFlowTalent.prefab';
import type { vProducerFlowTalentItem } from './vProducerFlowTalentItem';

const VIDEO = AD_EVENT_DB_ID.kvideo_producer_talent_refresh;
const TALENTS = 3;
const STEP = 238;

/** Draws three talents for the producer. They allow events that don't happen without them. */
export class vProducerFlowTalent extends view<typeof prefab, { fOnClick?(talentIds: readonly number[]): void }>() {
  private talentIds: number[] = [];
  private items: vProducerFlowTalentItem[] = [];

  override onResourceLoaded(): void {
    this.labelBudget.string = `当前预算:${formatMoney(game.mgrProducer.getInfo()?.budget ?? 0)}`;
    this.items = Array.from({ length: TALENTS }, (_, i) => {
      const item = game.mgrDirector.createView('vProducerFlowTalentItem', { index: i + 1 }) as vProducerFlowTalentItem;
      item.setPosition((i - 1) * STEP, 0);
      return this.nodeList.addChild(item);
    });
    const bOffered = game.mgrAd.preCheckAdNoCd(VIDEO);
    this.buttonRefresh.node.active = bOffered;
    if (bOffered) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId === VIDEO) this.draw();
      },
    });
    this.draw();
  }
  private draw(): void {
    this.talentIds = randomGotArrayDatas(
      Object.values(cfg.get_producer_talent_db_map()).map(({ id }) => id),
      TALENTS,
    );
    for (const [i, item] of this.items.entries()) item.fillData(this.talentIds[i]!);
  }
  onTouchButtonRefresh(): void {
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  onTouchButtonSure(): void {
    this.context.fOnClick?.(this.talentIds);
  }
}
