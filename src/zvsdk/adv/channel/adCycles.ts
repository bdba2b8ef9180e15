import { ZVLog } from '../../ZVLog';
import type { AdvError } from '../advConsts';

const told =
  (what: string) =>
  (...values: unknown[]): void =>
    ZVLog.inner(what, ...values);

/** Callbacks for a load. Either `onLoad` or `onLoadFail` is called, once; both can be left out. */
export class ZVAdvLoadCycle<T = void> {
  onLoad: (data: T) => void = told('onLoad');
  onLoadFail: (error: AdvError) => void = told('onLoadFail');
}
/** Callbacks for an ad that is shown, as long as it is on the screen. */
export class ZVAdvShowCycle {
  onShow: () => void = told('onShow');
  onShowFail: (error: AdvError) => void = told('onShowFail');
  onRefresh: (error?: AdvError) => void = told('onRefresh');
  onClose: (isUserClick?: boolean) => void = told('onClose');
  onClick: () => void = told('onClick');
}
/** Data that a platform delivers for an ad that it doesn't draw itself. */
export type ZVAdvNativeData = Record<string, unknown>;

/** Where a platform puts its ad; what the numbers mean is up to the platform. */
export interface AdStyle {
  x: number;
  y: number;
  width: number;
  height: number;
}
/** Fields that are missing or aren't numbers get their default. */
export const styleFrom = (source: Partial<Record<keyof AdStyle, unknown>>, defaults: AdStyle): AdStyle => {
  const read = (field: keyof AdStyle): number => {
    const value = Number.parseFloat(String(source[field]));
    return Number.isNaN(value) ? defaults[field] : value;
  };
  return { x: read('x'), y: read('y'), width: read('width'), height: read('height') };
};
