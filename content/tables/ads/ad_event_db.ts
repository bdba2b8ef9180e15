import { rows } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { AdEventRow } from '@/game/ads/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/** The slot that an event's name begins with. */
const slots = { int: '1', banner: '2', video: '4' } as const;

/** What differs from a video that may always be offered. Real seconds. */
const special: Record<string, Partial<AdEventRow>> = {
  // Between two screens: rarely, and never twice within three minutes.
  int_TakeGarbage: { ratio: 10, cd: 180, cdGroup: 'between' },
  int_vExpressInfosDialog: { ratio: 20, cd: 180, cdGroup: 'between' },
  int_vPhoneDialog: { ratio: 10, cd: 180, cdGroup: 'between' },

  // Offers that come up by themselves.
  video_add_speed_in_town: { cd: 600 },
  video_trial_move: { cd: 600 },
  video_delivery_buff: { cd: 300 },
  video_get_move_brick_buff: { ratio: 60, cd: 60 },
  video_brick_buff_left: { cd: 300 },
  video_free_qiyue_tip: { cd: 300 },

  // Help with mending that fills up again.
  video_antique_repair_count: { remainCountItemId: ItemConst.ITEM_ID_REPAIR_AD_COUNT },
};

export default rows(
  'ad_event_db',
  'common',
  [...Object.values(AD_EVENT_DB_ID), 'video_restart_today', 'video_reborn', 'video_double_reard'].map((id) => {
    const slot = slots[id.split('_')[0] as keyof typeof slots];
    return { id, advId: slot, adTag: id, ratio: 100, ...(slot === '4' && { successCode: 1 }), ...special[id] };
  }),
);
