/*
 * Turns the list of clothes into rows, all of type 1.
 */
import { clothes } from '#content/goods/clothes';
import { rows } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';

/**
 * The one piece that gets an `adEventId`, so it counts as given even without a price.
 */
const FOR_A_VIDEO = 104005009;

export default rows(
  'role_cloth_db',
  'common',
  clothes.map(([id, , price, skinName, buffIds]) => ({
    id,
    skinName,
    type: 1,
    price,
    buffIds,
    ...(id === FOR_A_VIDEO && { adEventId: AD_EVENT_DB_ID.kvideo_cloth_free }),
  })),
);
