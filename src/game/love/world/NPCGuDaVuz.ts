import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { NPCBase } from '@/world/actors/NPCBase';
import { game } from '@/zvframework/game';
import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import { Heroine, type Person } from './Heroine';

/** 雨烟 is away with her family from the end of the first task until the end of the second. */
const AWAY = [
  [31023, 31056],
  [20410, 20415],
] as const;
/** The stage from which on 雨烟 wears a new coat. */
const NEW_COAT = 5;

/** 顾雨烟, who hands out leaflets. */
class NPCGuDaVuz extends Heroine {
  protected readonly person: Person = {
    npcId: LOVER_NPC_ID.GuDaVuz,
    looks: { usual: 'NPCGuDaVuz', vega: 'NPCGuDaVuzVega', wedding: 'NPCGuDaVuzBride' },
    reason: ITEM_REASON_DB_ID.giftFromYuyan,
    bModest: true,
    bLoopAnim: true,
    remarks: {
      fishing: ['鱼饿不饿？我饿了。', '我不急。……咕。', '它要是不来呢？'],
      garbage: ['那张是我发的！', '你真好。……真的。', '给我，我跑得快！'],
    },
  };
  protected override get usualLook(): string {
    return game.mgrLove.getLoveStage(this.person.npcId) >= NEW_COAT ? 'NPCGuDaVuzNew' : this.person.looks.usual;
  }
  override isNeedDisapear(): boolean {
    const { mgrPlot } = game;
    return super.isNeedDisapear() || AWAY.some(([from, until]) => mgrPlot.isTaskFinished(from) && !mgrPlot.isTaskFinished(until));
  }
}
NPCBase.registerNpcLogicEntity('NPCGuDaVuz', NPCGuDaVuz);
