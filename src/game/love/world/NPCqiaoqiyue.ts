import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { NPCBase } from '@/world/actors/NPCBase';
import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import { Heroine, type Person } from './Heroine';

/** 乔七月, who appraises antiques. */
export class NPCqiaoqiyue extends Heroine {
  /** The actor in the present world. */
  static ins: NPCqiaoqiyue | null = null;

  protected readonly person: Person = {
    npcId: LOVER_NPC_ID.QiaoQiYue,
    looks: { usual: 'NPCqiaoqiyue', vega: 'NPCqiaoqiyueVega', wedding: 'NPCqiaoqiyueBride' },
    reason: ITEM_REASON_DB_ID.giftFromQiyue,
    remarks: {
      fishing: ['竿，竹，线，旧。人，饿。', '鱼估你，你估鱼。', '说好的是吃饭。'],
      garbage: ['别扔，我看看背面。', '五毛。弯腰，一块。', '纸壳，今天，不是假的。'],
    },
  };
  override loadBaseData(): void {
    super.loadBaseData();
    NPCqiaoqiyue.ins = this;
  }
}
NPCBase.registerNpcLogicEntity('NPCqiaoqiyue', NPCqiaoqiyue);
