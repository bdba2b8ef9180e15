import { CMD } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import type { ItemRecord } from './MCItem';

/** Adds items to the testers' panel whenever it opens. Those with the highest priority come first. */
export const contributeItems = (priority: number, items: () => ItemRecord[]): void => {
  sdkBus.addListener(CMD.CMD_SDK_COLLECTION_MODULE_CHECKER_CONFIG, priority, (event) => {
    event.setReturnValue([...((event.getReturnValue() as ItemRecord[] | null) ?? []), ...items()], true);
  });
};
