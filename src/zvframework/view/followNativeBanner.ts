import type { ScleableButton } from '../component/ScleableButton';
import { game } from '../game';
import { MsgHandler } from '../MsgHandler';
import type { ViewBase } from './ViewBase';

interface Banners {
  mgrBannerInt: { isNativeBannerShowing(): boolean };
}

/** Shows buttons that lead to the ad at the lower edge, while there is one. `changed` is called at the start and after each change. */
export function followNativeBanner(view: ViewBase, buttons: readonly ScleableButton[], changed: () => void = () => {}): void {
  const show = (on: boolean) => {
    for (const { node } of buttons) node.active = on;
    changed();
  };
  for (const button of buttons) {
    button.registerOnTouchCallback(() => {
      button.node.active = false;
      MsgHandler.sendMsg('MSG_EXTRA_NATIVE_BANNER_CLICK');
    });
  }
  show((game as unknown as Banners).mgrBannerInt.isNativeBannerShowing());
  MsgHandler.registerListeners(view, { MSG_NATIVE_BAR_SHOW: (bar) => show(bar.show) });
}
