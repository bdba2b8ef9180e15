/** Types of records, with the numbers of the analytics service. */
export const STATIS_TYPE = {
  BASE_INFO: '1',
  PAY_INFO: '2',
  ADV_INFO: '3',
  COP_REQUEST: '4',
  USER_EVENT: '5',
  ONLINE_TIME: '6',
  POINT_EVENT: '7',
  COMMON_EVENT: '8',
  LEVEL_START_EVENT: '9',
  LEVEL_COMPLETE_EVENT: '10',
  VIDEO_POINT_EVENT: '11',
  BUY_ACTION: '12',
  COIN_CHANGE_EVENT: '13',
  ITEM_BUY: '14',
} as const;

/** First elements of the lists that the game sends: with the older command, then with the post command. */
export const STATIS_USER_EVENT = { POINT_EVENT: 'pointEvent', GAME_LEVEL_START: 'gameLevelStart', GAME_LEVEL_COMPLETE: 'gameLevelComplete' } as const;
export const STATIS_USER_ACTION_EVENT = {
  LEVEL_START: 'levelStart',
  LEVEL_COMPLETE: 'levelComplete',
  COIN_CHANGE: 'coinChange',
  ITEM_BUY: 'itemBuy',
  BUY_ACTION: 'buyAction',
  COMMON_EVENT: 'commonEvent',
  VIDEO_POINT_EVENT: 'videoPoint',
} as const;

/** Most records in one request. A queue of this length is sent at once. */
export const STATIS_UPLOAD_SINGLE_REQUEST_MAX_COUNT = 20;
