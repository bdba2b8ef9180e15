import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

const CLOSE = { text: '关闭', value: 0 };

export const testerTools = {
  debugShowTrustPick(): void {
    const lines = Object.values(cfg.get_trust_task_db_map()).map(({ id, npcId }) => ({
      text: `${cfg.get_trust_npc_db(npcId)!.name}-委托id-${id}`,
      value: id,
    }));
    game.mgrTip.showPicker('', [CLOSE, ...lines], (trustId) => {
      if (trustId && game.mgrTrust.debugDoAcceptTrust(trustId)) game.mgrTip.showMsgTip('接受委托成功');
    });
  },
  deBugAddNpcFeel(): void {
    const lines = Object.values(cfg.get_trust_npc_db_map()).map(({ id, name }) => ({ text: `${name}-增加10好感度`, value: id }));
    game.mgrTip.showPicker('', [CLOSE, ...lines], (npcId) => {
      if (!npcId) return;
      game.mgrTrust.doChangeNpcFeel(npcId, 10, true);
      const { name } = cfg.get_trust_npc_db(npcId)!;
      game.mgrTip.showMsgTip(`增加${name}10好感度成功 该npc当前好感度为${game.mgrTrust.getTrustNpcFeel(npcId)}`);
    });
  },
};
