export const MCConsts = {
  /** More cities come from the settings. The empty id ends the simulation. */
  COP_CITY_ID_2_NAME: { '': '关闭城市模拟' } as Record<string, string>,
} as const;
