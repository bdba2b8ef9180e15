import { engine } from '@/engine/engine';
import { Label } from '@/engine/label';
import { MAX_Z, type Node } from '@/engine/node';
import { TOUCH, type Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { ZVBase64 } from '../ZVBase64';
import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVTools } from '../ZVTools';
import type { ButtonCallback, PickerEntry } from './dialogs';
import { button, type ItemRecord, label, newLine } from './MCItem';
import { MCPanelCreator } from './MCPanelCreator';
import type { NativeRequest, NativeStyle } from './nativeAds';
import { write } from './paint';

/** Seconds without a tap after which the code has to be tapped from its beginning. */
const CODE_TIMEOUT = 2;
/** Size of the upper corners of the screen in which the code is tapped. */
const CORNER = { width: 100, height: 200 } as const;

const share = (value: unknown, otherwise: number): number => {
  const number = Number(value);
  return value === undefined || value === null || Number.isNaN(number) ? otherwise : ZVTools.clampf(number, 0, 1);
};

/** The testers' hidden panel, notes about their settings on the screen, and the SDK's own plain dialogs. */
export class ZVModuleCheckerManager {
  inputCode = '';
  lastInputTime = 0;
  private readonly debugInfos = new Map<string, string>();
  private debugInfoRenderNode: Node | null = null;
  readonly panel = new MCPanelCreator();

  init(): void {
    engine.scene.offTarget(ZVModuleCheckerManager);
    engine.scene.on(TOUCH.start, (touch: Touch) => this.onTouchSpecialArea(sideOf(touch)), ZVModuleCheckerManager, true);
    engine.scene.on(TOUCH.end, () => sdkBus.dispatch(CMD.CMD_SDK_TOUCH_SCREEN_END, { lastTouchScreenEnd: ZVTools.time() }), ZVModuleCheckerManager);
    this.refreshDebugInfo();
  }

  /** Adds a tap to the code, and compares all of it. A touch elsewhere or a pause clears it. */
  onTouchSpecialArea(side: 'l' | 'r' | null): void {
    const now = ZVTools.time();
    if (!side || now - this.lastInputTime >= CODE_TIMEOUT) this.inputCode = '';
    if (!side) return;
    this.inputCode += side;
    this.lastInputTime = now;
    if (this.inputCode === ZVConfig.getText('s_sdk_checker_panel_code')) {
      this.inputCode = '';
      this.showPanel(this.collectionConfig());
    } else if (this.inputCode === ZVConfig.getText('s_sdk_checker_mark_code')) {
      this.inputCode = '';
      this.panel.showCompanyMark(ZVBase64.decode(ZVConfig.getText('s_sdk_common_copyright_str')));
    }
  }

  collectionConfig(): ItemRecord[] {
    return (sdkBus.dispatchWithReturn(CMD.CMD_SDK_COLLECTION_MODULE_CHECKER_CONFIG, {}) as ItemRecord[] | null) ?? [];
  }
  showPanel(items: readonly ItemRecord[] = []): void {
    const version = () => {
      const text = `projectBranch: ${ZVConfig.getText('targetProjectBranch')}\nprojectLog：${ZVConfig.getText('_target_project_log')}`;
      this.alertPrompt('版本信息', text, '好的', null);
    };
    this.panel.show([
      newLine,
      newLine,
      label('小游戏模块调试器'),
      button('关闭', () => this.closePanel()),
      newLine,
      button('游戏版本号', version),
      ...items,
      newLine,
      newLine,
      newLine,
      label(ZVTools.format(ZVConfig.getText('s_sdk_checker_owner'), ZVTools.now('yyyy'))),
    ]);
  }
  closePanel(): void {
    this.panel.close();
  }

  // ——— testers' notes on the screen

  addDebugInfo(key: string, line: string): void {
    this.debugInfos.set(key, line);
    this.refreshDebugInfo();
  }
  removeDebugInfo(key: string): void {
    if (this.debugInfos.delete(key)) this.refreshDebugInfo();
  }
  refreshDebugInfo(): void {
    if (this.debugInfos.size === 0) {
      this.debugInfoRenderNode?.destroy();
      this.debugInfoRenderNode = null;
      return;
    }
    if (!this.debugInfoRenderNode?.isValid) {
      const { node } = write(engine.canvas, '', { width: engine.width - 10, size: 24, color: 0xff0000, overflow: 'wrap' });
      node.setAnchorPoint(0.5, 1);
      node.zIndex = MAX_Z;
      tween(node).to(1, { opacity: 63 }).to(1, { opacity: 255 }).repeat().start();
      this.debugInfoRenderNode = node;
    }
    this.debugInfoRenderNode.getComponent(Label)!.string = [...this.debugInfos.values()].join('\n');
  }

  // ——— the SDK's own dialogs

  alertPrompt(title: string, content: string, caption: string, callback: ButtonCallback): void {
    this.panel.showPromptDialog(title, content, [caption], [callback]);
  }
  alertPrivacy(title: string, documents: readonly { name: string; url: string }[], captions: readonly string[], callbacks: ButtonCallback[]): void {
    this.panel.showPrivacyDialog(title, documents, captions, callbacks);
  }
  showPickerDialog<T>(title: string, entries: readonly PickerEntry<T>[], pick: (value: T) => void, keepOpen = false): void {
    this.panel.showPickerDialog(title, entries, pick, keepOpen);
  }
  /** Cuts a text into rows, so that all of it can be read. */
  showBigTextWithPickerDialog(title: string, text: string, rowLength: number): void {
    const rows = text.split('\n').flatMap((line) => line.match(new RegExp(`.{1,${rowLength}}`, 'gu')) ?? ['']);
    this.panel.showPickerDialog(
      title,
      rows.map((row) => ({ text: row, value: null })),
      () => {},
      true,
    );
  }
  showMsgTip(text: string): void {
    this.panel.showMsgTip(text);
  }
  setItemText(name: string, text: string): void {
    this.panel.setItemText(name, text);
  }
  getItemText(name: string): string {
    return this.panel.getItemText(name);
  }

  // ——— frames that mark a place on the screen

  showReferenceRect(...place: Parameters<MCPanelCreator['showReferenceRect']>): void {
    this.panel.showReferenceRect(...place);
  }
  showReferenceRectFromViewPoint(...place: Parameters<MCPanelCreator['showReferenceRectFromViewPoint']>): void {
    this.panel.showReferenceRectFromViewPoint(...place);
  }
  showReferenceRectFromScale(...place: Parameters<MCPanelCreator['showReferenceRectFromScale']>): void {
    this.panel.showReferenceRectFromScale(...place);
  }
  hideReferenceRect(name: string): void {
    this.panel.hideReferenceRect(name);
  }

  // ——— ads that the SDK draws

  showNationBanner(request: NativeRequest, style: Partial<NativeStyle> = {}): void {
    this.panel.showNativeBanner(request, { x: share(style.x, 0.5), y: share(style.y, 0), width: share(style.width, 1) });
  }
  showNationEmbedded(request: NativeRequest, style: Partial<NativeStyle> = {}): void {
    const { x, y, width, height } = style;
    this.panel.showNativeEmbedded(request, { x: share(x, 0.5), y: share(y, 0.5), width: share(width, 0.4), height: share(height, 0.2) });
  }
  showNationInter(request: NativeRequest): void {
    this.panel.showNativeInter(request);
  }
  closeNationBanner(): void {
    this.panel.closeNative('banner');
  }
  closeNationEmbedded(): void {
    this.panel.closeNative('embedded');
  }
  closeNationInter(): void {
    this.panel.closeNative('inter');
  }
}

function sideOf(touch: Touch): 'l' | 'r' | null {
  const { x, y } = touch.getLocation();
  if (y < engine.height - CORNER.height) return null;
  return x <= CORNER.width ? 'l' : x >= engine.width - CORNER.width ? 'r' : null;
}
