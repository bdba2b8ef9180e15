import { rows } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';

const banner = { bannerEventId: 'banner_dialog' } as const;

// Only screens on which players stay to read have banners: none in the street, at work or in stories, and no ad comes up by itself over a question.
export default rows('ad_banner_int_ui_db', 'common', [
  { id: 'vPhoneDialog', ...banner, intEventId: AD_EVENT_DB_ID.kint_vPhoneDialog },
  { id: 'vExpressInfosDialog', ...banner, intEventId: AD_EVENT_DB_ID.kint_vExpressInfosDialog },
  { id: 'vBagDialog', ...banner },
  { id: 'vAdTownSpeedDialog', ...banner },
  { id: 'vPromptDialog', ...banner },
  { id: 'vPromptDialogWithNativeBannerButton', ...banner },
  { id: 'vNativeDialog', bBannerDoNothing: true },
]);
