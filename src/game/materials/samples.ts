import type { Samples } from '@/play/samples';

const count = { shopItemId: 1, fRetailBuy: () => {}, fTradeBuy: () => {} };

export default {
  views: { vBuildingMaterialsShopRetailCountDialog: () => count, vBuildingMaterialsShopTradeCountDialog: () => count },
} satisfies Samples;
