import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { NPCBase } from '@/world/actors/NPCBase';
import { absenceOf } from '@/zvframework/absences';
import { game } from '@/zvframework/game';
import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import { Heroine, type Person } from './Heroine';

const GARLAND = 5010;
/** 婷儿's working hours in the massage parlour. */
const HOURS = { from: 10, to: 20 } as const;

/** 婷儿, the masseuse, who loves flowers. */
export class NPCTingEr extends Heroine {
  /** The actor in the present world. */
  static ins: NPCTingEr | null = null;

  protected readonly person: Person = {
    npcId: LOVER_NPC_ID.TingEr,
    looks: { usual: 'NPCTingEr', vega: 'NPCTingErVega', wedding: 'NPCTingErBride' },
    reason: ITEM_REASON_DB_ID.giftFromTinger,
    remarks: {
      fishing: ['你的手腕在数数。', '鱼的脖子在哪儿？', '嘘，它在想。'],
      garbage: ['弯腿，别弯腰！', '这个能当花盆！', '腰说谢谢。'],
    },
  };
  override loadBaseData(): void {
    super.loadBaseData();
    NPCTingEr.ins = this;
  }
  /** With a wreath from the player 婷儿 wears the dress that fits it. */
  protected override get usualLook(): string {
    return game.mgrLove.isHaveSomething(this.person.npcId, GARLAND) ? 'NPCTingErFlower' : this.person.looks.usual;
  }
  /** 婷儿 has no umbrella in the rain. */
  protected override get bUmbrella(): boolean {
    return false;
  }
  /** Whether 婷儿 is at work in the massage parlour. */
  isWorking(): boolean {
    const hour = game.mgrGameTimer.getHour();
    return hour >= HOURS.from && hour < HOURS.to && !this.scene.isOn && !absenceOf(this.name);
  }
}
NPCBase.registerNpcLogicEntity('NPCTingEr', NPCTingEr);
