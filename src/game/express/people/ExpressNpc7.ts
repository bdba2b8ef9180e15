/*
 * Gives the customer a random item to hold, queues them at the counter and opens a dialog about
 * it. Either outcome first throws the item away through `toSendItem`, then passes a fitting
 * reaction to the inherited ending. That reaction depends on the outcome and on whether the item
 * may travel.
 */
import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { keepPlace } from '@/world/stage/keepPlace';
import { randomOne } from '@/zvframework/tools/random';
import { attended, leaving, plant, queueing, sauntering, scared } from './blocks';
import { ExpressNpcTalks } from './ExpressNpcTalks';

const SENDING = 2;
const PARCEL = { width: 50, height: 50 };

/** A customer who wants to send something, which may be forbidden. */
export class ExpressNpc7 extends ExpressNpcTalks {
  readonly queueId = SENDING;
  sendItemId = 0;

  protected override childInit(): void {
    const item = randomOne(Object.values(cfg.get_express_item_send_db_map()))!;
    this.sendItemId = item.id;
    const parcel = picture(item.icon, PARCEL);
    this.gather(parcel);
    // Scale and position have to follow `gather`, which sets the scale to 1 / 0.5 = 2 for a
    // flight. This parcel doesn't fly, so it goes straight to 1.4 at (-48, 104).
    parcel.scale = this.getTakedGoodsScale();
    parcel.position = this.getTakedGoodsEndP(0);
  }

  protected override createAiTree(): void {
    plant(this, [
      ...scared(this),
      ...leaving(this, () => this.gameCtl.exitQueue(this.queueId, this.npcId)),
      ...attended(this),
      ...sauntering(this),
      ...queueing(this, this.queueId),
    ]);
  }

  override clickNpcCircle(): void {
    const { npcId, sendItemId } = this;
    this.talk('vExpressSendDialog', { npcId, sendItemId, fSuc: () => this.doSuc(), fFail: () => this.doFail() });
  }
  private get bMayTravel(): boolean {
    // An id without a row yields undefined, and so counts as not allowed.
    return cfg.get_express_item_send_db(this.sendItemId)?.type === 1;
  }
  override doSuc(): void {
    this.toSendItem();
    super.doSuc(() => this.playBubbleSendRight(this.bMayTravel));
  }
  override doFail(): void {
    this.toSendItem();
    // Failing with an item that may travel gives `keepWrong`, with a forbidden one `sendWrong`.
    super.doFail(() => this.playBubbleSendWrong(this.bMayTravel));
  }
  /** Throws the parcel onto the pile behind the counter, whether it was accepted or not. */
  toSendItem(): void {
    const { gameCtl } = this;
    const heap = gameCtl.getNodeRoot();
    for (const node of this.nodeGoodses) {
      keepPlace(node, heap);
      node.zIndex = 1000;
      node.scale = 1;
      tween(node)
        .parallel(tween(node).to(0.5, { scale: 0.3 }), tween(node).jump(0.5, gameCtl.nodeSend.position, 50))
        .removeSelf()
        .start();
    }
    // Lets go of the nodes, which the tween removes by itself; otherwise `dropAll` would put them
    // into the pool when the customer is destroyed.
    this.nodeGoodses = [];
    this.refreshGoodsHand();
  }
}
