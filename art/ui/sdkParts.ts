import { rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing } from '../picture';
import { skins } from './skins';

/** Pictures for the dialogs and advertisements of the SDK: `_zvsdk_ui/<name>`. */
export const sdkParts: Record<string, Drawing> = {
  white_dot: skins.pixel!,
  bg_01: skins.panel!,
  btn_01: skins['button-ok']!,
  native_adv_close: skins.close!,
  native_adv_tag: { width: 44, height: 24, svg: rect(0, 0, 44, 24, C.ink, 6, 'opacity=".6"') + text(22, 18, '广告', 16, '#fff') },
};
