import type { AdvType } from '../adv/advConsts';
import type { ZVAdvBase } from '../adv/ZVAdvBase';
import type { ZVAdvObjectBase } from '../adv/ZVAdvObjectBase';
import { contributeItems } from '../checker/contributeItems';
import type { ItemRecord } from '../checker/MCItem';
import { PRIORITY } from '../ZVConsts';

/** Base class for a part of the SDK that answers commands. Channels can override each function. */
export abstract class ZVModuleBase {
  abstract readonly className: string;

  init(): void {
    contributeItems(this.getCollectionModuleCheckerPriority(), () => this.loadModuleCheckerConfig());
  }
  onDisposeModule(): void {}
  /** Modules that are loaded right after this one. */
  loadSubModules(): ZVModuleBase[] {
    return [];
  }

  // ——— ads
  /** Names of the ad classes that this module can make. */
  getSubAdModuleClassName(): string[] {
    return [];
  }
  getAdMainClassName(): string {
    return '';
  }
  createSubAdObj(_name: string, _argument: string, _type: AdvType, _advKey: string): ZVAdvObjectBase | null {
    return null;
  }
  createMainAdObj(): ZVAdvBase | null {
    return null;
  }

  // ——— the testers' panel
  loadModuleCheckerConfig(): ItemRecord[] {
    return [];
  }
  getCollectionModuleCheckerPriority(): number {
    return PRIORITY.NONE;
  }
}
