/** What happens on a visit: states of the dialog, in the order of both services. */
export const [
  ST_SELECT_THERAPIST,
  ST_SELECT_SERVICE,
  ST_SELECT_OIL,
  ST_MASSAGE_INIT,
  ST_MASSAGE_OIL,
  ST_MASSAGE_RUING,
  ST_MASSAGE_WAIT_SETTLEMETNT,
  ST_MASSAGE_SETTLEMENT,
  ST_CUPPING_INIT,
  ST_CUPPING_RUNING,
  ST_CUPPING_WAIT_SETTLEMETNT,
  ST_CUPPING_SETTLEMENT,
] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;
