/*
 * Fills the phone page of one map event: picture and text, the items to hand in, the two answers
 * or the one already chosen, and the result. `fillData` stores the event and sets each part from
 * its config row and its record. The touch handlers decide nothing themselves; they pass the page
 * on to the callbacks in the context. The description of a tapped item is a separate tip, which
 * the page keeps hold of so that it can close it again.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { MAP_EVENT_OPERATE, type MapEventInfo } from '../events/record';
import type { BuildMapEnvironRow, Cost } from '../rows';
import { hugContent } from './hugContent';
import type prefab from './vPhoneMapEventHandle.prefab';
import type { vPhoneMapEventItem } from './vPhoneMapEventItem';

export const SUPPLY = AD_EVENT_DB_ID.kvideo_map_event_supply_goods;
const [GOOD, BAD] = [0x228d43, 0xec4a49];
const ABOVE = 30;

type Choose = (page: vPhoneMapEventHandle, option: 1 | 2) => void;
interface End {
  photo: string;
  says: string;
  effect: string;
  ink: number;
}
/**
 * A good result is looked at first, so it wins if both are set. Only 1 and 2 select texts:
 * `resultGood` 0 with `resultBad` 2 reads `badPhoto2`, `badDes2` and so on. With any other values
 * there is no result yet, and null is returned.
 */
function endOf(row: BuildMapEnvironRow, { resultGood, resultBad }: MapEventInfo): End | null {
  const end = (photo: string, says: string, effect: string, value: number, ink: number): End => ({
    photo,
    says,
    effect: effect.replace('n', String(value)),
    ink,
  });
  if (resultGood === 1 || resultGood === 2)
    return end(row[`goodPhoto${resultGood}`], row[`goodDesc${resultGood}`], row[`goodEffectDesc${resultGood}`], row[`goodParma${resultGood}`], GOOD);
  if (resultBad === 1 || resultBad === 2)
    return end(row[`badPhoto${resultBad}`], row[`badDes${resultBad}`], row[`badEffectDesc${resultBad}`], row[`badParma${resultBad}`], BAD);
  return null;
}

export class vPhoneMapEventHandle extends view<
  typeof prefab,
  { fOnOption: Choose; fOnSupply: (page: vPhoneMapEventHandle) => void; fOnResultSure: (page: vPhoneMapEventHandle, bGood: boolean) => void }
>() {
  info!: MapEventInfo;
  private description: ReturnType<typeof game.mgrTip.showItemDetailDescItem> | null = null;

  override onResourceLoaded(): void {
    hugContent(this);
    // The cell callback reads `this.info` when a cell is filled, so `fillData` has to store the
    // event before it gives the list its data. Only the first answer marks the items as handed in.
    this.listCommit.setCells('vPhoneMapEventItem', (cell: vPhoneMapEventItem, [itemId, needed]: Cost) => {
      cell.context.fOnClick = (id) => this.describe(id);
      cell.fillData(itemId, needed, this.info.operate === MAP_EVENT_OPERATE.option1);
    });
  }
  @requireResourceLoaded
  fillData(info: MapEventInfo): void {
    this.info = info;
    const row = cfg.get_build_map_environ_db(info.eventId)!;
    // Relies on `none` being lower than every answer in the enum.
    const bHandled = info.operate > MAP_EVENT_OPERATE.none;
    const end = endOf(row, info);
    this.hideDescription();
    show(this.spriteIcon, row.icon);
    show(this.spriteThing, row.icon);
    this.labelName.string = row.name;
    this.labelDesc.string = row.eventDesc;
    // An event that asks for items has room only for a face, not for the picture of the street.
    this.nodePhoto.active = row.compose === 3;
    this.spriteFace.node.active = row.compose === 2;
    // Both sprites get the same picture, since `compose` has settled above which of them can be
    // seen. Once there is a result, its photo replaces that of the event.
    for (const sprite of [this.spriteDesc, this.spriteFace]) show(sprite, end?.photo ?? row.eventPhoto);
    for (const node of [this.nodeCommitTitle, this.nodeCommitList]) node.active = row.compose === 2;
    if (row.compose === 2) this.listCommit.setDatas(row.itemNeed);

    this.nodeOptions.active = !bHandled;
    this.labelBtnOption1.string = row.option1;
    this.labelBtnOption2.string = row.option2;
    this.nodeSelectOption.active = bHandled;
    // Before an answer is given this falls back to the first option, which stays unseen because
    // its node is inactive.
    this.labelSelectOption.string = info.operate === MAP_EVENT_OPERATE.option2 ? row.option2 : row.option1;
    // The ad is asked about only while the event is open and its row allows it. The statistic
    // below counts a button that is really shown.
    const bOffer = !bHandled && row.bAdGetItems && game.mgrAd.preCheckAdNoCd(SUPPLY);
    this.buttonOptionAd.node.active = bOffer;
    if (bOffer) game.mgrSdk.statisVideoPointEvent(SUPPLY, 1);

    this.nodeResult.active = end !== null;
    this.labelResultDesc.string = end?.says ?? '';
    this.labelResultEffect.string = end?.effect ?? '';
    // Without a result the label keeps its former colour, which does not matter as its text is
    // empty.
    if (end) this.labelResultEffect.node.color = end.ink;
    this.buttonResultSure.node.active = info.badOperate === MAP_EVENT_OPERATE.none;
    this.buttonResultAd.node.active = false;
  }

  /** Shows the description of an item. A second tap closes it. */
  private describe(itemId: number): void {
    // The tip may have been destroyed elsewhere, so `isValid` is checked before its item is
    // compared. A tap on another item goes on and passes the present tip to the tip manager.
    if (this.description?.isValid && this.description.itemId === itemId) {
      this.hideDescription();
      return;
    }
    const { x, y } = this.nodeCommitList.toWorld();
    this.description = game.mgrTip.showItemDetailDescItem(itemId, game.mgrTip.getTipRootNode(), { x, y: y + ABOVE }, this.description);
  }
  hideDescription(): void {
    this.description?.destroy();
    this.description = null;
  }
  protected override onDestroy(): void {
    // The tip is shown under the root node of the tip manager, not under this page, so it has to
    // be closed explicitly when the page goes.
    this.hideDescription();
    super.onDestroy();
  }

  onTouchButtonOption1(): void {
    this.context.fOnOption(this, 1);
  }
  onTouchButtonOption2(): void {
    this.context.fOnOption(this, 2);
  }
  onTouchButtonOptionAd(): void {
    this.context.fOnSupply(this);
  }
  onTouchButtonResultSure(): void {
    this.context.fOnResultSure(this, this.info.resultGood > 0);
  }
}
