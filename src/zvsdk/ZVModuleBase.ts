import { CMD, PRIORITY } from './ZVConsts';
import { sdkBus, type ZVEvent } from './ZVEventDispatcher';

/** A part of the SDK that answers commands; every operation may be overridden. */
export abstract class ZVModuleBase {
  abstract readonly className: string;

  init(): void {
    sdkBus.addListener(CMD.CMD_SDK_COLLECTION_MODULE_CHECKER_CONFIG, this.getCollectionModuleCheckerPriority(), (event) =>
      this.onCmdSdkCollectionModuleCheckerConfig(event),
    );
  }
  onDisposeModule(): void {}
  loadSubModules(): ZVModuleBase[] {
    return [];
  }
  /** Ad classes that this module can make. */
  getSubAdModuleClassName(): string[] {
    return [];
  }
  getAdMainClassName(): string {
    return '';
  }
  createSubAdObj(_name: string, _argument: unknown): unknown {
    return null;
  }
  createMainAdObj(): unknown {
    return null;
  }
  /** What it shows on the testers' panel. */
  loadModuleCheckerConfig(): object[] {
    return [];
  }
  onCmdSdkCollectionModuleCheckerConfig(event: ZVEvent): void {
    const items = (event.getReturnValue() as object[] | null) ?? [];
    event.setReturnValue([...items, ...this.loadModuleCheckerConfig()], true);
  }
  getCollectionModuleCheckerPriority(): number {
    return PRIORITY.NONE;
  }
}
