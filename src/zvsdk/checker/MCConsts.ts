export const MCConsts = {
  /** Further cities come from the settings; the empty id switches the simulation off. */
  COP_CITY_ID_2_NAME: { '': '关闭城市模拟' } as Record<string, string>,
} as const;
