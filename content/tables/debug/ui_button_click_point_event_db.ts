import { rows } from '@/cfg';

const counts = (viewName: string, selfPointEventId: string, parentViewName = '') => ({ viewName, parentViewName, selfPointEventId });

// Buttons whose taps are reported, with the ids of the reported events: first buttons for purchases, then for rent and building, then for error
// reports.
export default rows('ui_button_click_point_event_db', 'common', [
  {
    id: 1,
    groups: [
      [counts('vTaobaoNormalItem', '60002', 'vTaobaoDialog'), counts('vTaobaoLimitItem', '60002', 'vTaobaoDialog')],
      [counts('vAntiqueSelectDialog', '76201'), counts('vAntiqueSelectDialog', '76203')],
      [counts('vMusselBuyDialog', '75001'), counts('vMusselOpenDialog', '75002'), counts('vMusselComposeDialog', '75003')],
      [counts('vFarmStoreItem', '76408', 'vFarmStoreDialog'), counts('vFarmStoreItem', '76409', 'vFarmStoreDialog')],
    ],
  },
  {
    id: 2,
    groups: [
      [counts('vRentDialog', '50004')],
      [counts('vFarmOrderDialog', '76410'), counts('vFarmBuildGreenhouseDialog', '76413'), counts('vFarmUnlockGridDialog', '76415')],
    ],
  },
  { id: 3, groups: [[counts('vBugReportDialog', '99999')]] },
]);
