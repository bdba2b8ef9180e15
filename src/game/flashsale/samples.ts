import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { FlashSaleFriend } from './store/team';
import { vBigFlashSaleDialog } from './views/vBigFlashSaleDialog';

const friends = (): FlashSaleFriend[] =>
  [2, 3, 2].map((skillId, i) => ({ accountId: `1_${101 + i}`, ...game.mgrGame.generateRolePartInfo(), skillId }));
const sale = (skillId = 1) => {
  game.mgrCataclysm.openExplain();
  return { skillId, friendInfos: friends() };
};
/** The middle of a sale, with a half full trolley. `uses`: accounts whose skills are used at once. */
const inStore =
  (skillId: number, ...uses: string[]) =>
  async (): Promise<void> => {
    await prepareScene('town');
    game.mgrDirector.openDialog('vBigFlashSaleDialog', sale(skillId), true);
    let bFull = false;
    const shop = setInterval(() => {
      const view = vBigFlashSaleDialog.ins;
      if (!view?.gameController?.bStart) return;
      const { gameController, skillInfos } = view;
      const role = gameController.bigFlashSaleRoleController;
      if (!bFull) {
        bFull = true;
        role.node.setPosition(gameController.shelves[2]!.node.x - 20, role.node.y + 60);
        for (const [i, id] of [104_001_103, 104_003_013, 104_001_106, 104_003_108, 104_001_103, 1002].entries()) role.addBuyedItem(id, 14 + i);
      }
      if (gameController.restFlahSaleTime > 85) return;
      clearInterval(shop);
      for (const [account, { button }] of skillInfos) {
        button.cd = uses.includes(account) ? 0 : button.cd / 2;
        if (uses.includes(account)) view.useSkill(account);
      }
    }, 100);
  };

export default {
  views: {
    vBigFlashSaleDialog: () => sale(),
    vBigFlashSalePreDialog: () => {
      game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FLASH_SALE_TICKET, 2, '');
      return {};
    },
    vBigFlashSaleInviteSpecialDialog: () => ({ invitedAccountIds: [], fOnAddNewAccount: () => {} }),
    vBigFlashSaleHelpRewardDialog: () => ({
      allResults: [
        { itemId: 104_001_103, amount: 2 },
        { itemId: 104_003_013, amount: 1 },
      ],
    }),
    vBigFlashSaleOverDialog: () => ({
      selfBuyedItemInfo: { 104001103: 42, 104001106: 18, 104003108: 31, 104003013: 25, 1002: 12, 104001502: 9 },
      teamBuyedItemInfo: { 104001103: 6, 104001106: 9, 1002: 4 },
      passTime: 90,
    }),
  },
  scenes: {
    saleRolling: inStore(1, 'self', '1_102'),
    saleDrumming: inStore(2, 'self'),
    saleWarning: inStore(3, 'self', '1_101'),
  },
} satisfies Samples;
