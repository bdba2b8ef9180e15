/*
 * Turns the ad setting into linked maps: slots and templates by id, ad objects by key, and from a
 * key back to its templates. A rebuild fills these maps anew but takes ad objects over from the
 * previous map, so loaded ads survive, and it disposes of the leftovers last. The platform objects
 * in `adMainName_2_obj` outlive rebuilds and pass their initialisation state on to the ads that
 * name them. The lookups at the end answer unknown ids with undefined or an empty value instead of
 * throwing.
 */
import { ZVConfig } from '../ZVConfig';
import type { ZVSdkManager } from '../ZVSdkManager';
import { ZVSdkModuleLoader } from '../ZVSdkModuleLoader';
import type { AdvSetting, AdvTemplate, AdvType } from './advConsts';
import type { ZVAdvBase } from './ZVAdvBase';
import type { ZVAdvObjectBase } from './ZVAdvObjectBase';
import { ZVAdvSlot } from './ZVAdvSlot';

/** Slots, templates and ad objects. The setting `t_sdk_adv_setting` describes them, and the modules make the objects. */
export class ZVAdvObjects {
  readonly advId_2_advSlot = new Map<string, ZVAdvSlot>();
  readonly templateId_2_advTemplate = new Map<string, AdvTemplate>();
  readonly templateId_2_advObjectArray = new Map<string, ZVAdvObjectBase[]>();
  readonly advKey_2_templateIdArray = new Map<string, string[]>();
  readonly adMainName_2_obj = new Map<string, ZVAdvBase>();
  advKey_2_advObject = new Map<string, ZVAdvObjectBase>();
  private readonly slotInfo = new Map<string, { type: AdvType; groupId: string }>();
  private loadCds: Record<string, number> = {};

  constructor(protected readonly sdk: ZVSdkManager) {}

  /** Builds everything from the settings, again whenever they change. Objects that are still needed are kept, with what they have loaded. */
  initAdv(): void {
    // A missing setting counts as empty lists. Then only busy slots and the ads they show survive
    // the rebuild.
    const { slots = [], templates = [], loadCds = {} } = ZVConfig.get<Partial<AdvSetting> | undefined>('t_sdk_adv_setting') ?? {};
    const before = this.advKey_2_advObject;
    this.advKey_2_advObject = new Map();
    this.loadCds = loadCds;
    for (const map of [this.templateId_2_advTemplate, this.templateId_2_advObjectArray, this.advKey_2_templateIdArray, this.slotInfo]) map.clear();
    // Schemes may hold template ids as numbers while `templateId` is text, so the ids are compared
    // as strings: 7 in `tids` matches the template '7'.
    const used = new Set(slots.flatMap(({ schemes }) => schemes.flatMap(({ tids }) => tids.map(String))));
    for (const template of templates) {
      if (used.has(template.templateId)) this.addTemplate(template, before);
      else console.warn(`ZVAdvManager-initAdv:tid [${template.templateId}] no advId use`);
    }
    // A slot that shows something keeps its old settings until it is closed.
    const busy = [...this.advId_2_advSlot].filter(([, slot]) => slot.openingInfo);
    this.advId_2_advSlot.clear();
    for (const { advId, type, groupId = '', subAids, rcd, schemes } of slots) {
      this.slotInfo.set(advId, { type, groupId });
      this.advId_2_advSlot.set(advId, new ZVAdvSlot(this.sdk, advId, schemes, subAids, rcd));
    }
    // Runs after the new slots are in the map, so that a busy slot replaces the new one of the
    // same id. A busy slot whose id has left the settings is put back too.
    for (const [advId, slot] of busy) this.advId_2_advSlot.set(advId, slot);
    // The ad on the screen is kept too, because it still has to be closed.
    const inUse = new Set(busy.map(([, slot]) => slot.openingInfo?.advTemplateItemName));
    // Has to wait until all templates are added, because `addTemplate` takes objects from
    // `before`; an ad disposed of too early would be reused with `isDispose` set, and `reLoadAdv`
    // would no longer load it. An ad kept only because it is in use is reachable by its key, but
    // no template lists it, so it isn't drawn again.
    for (const [key, object] of before) {
      if (this.advKey_2_advObject.has(key)) continue;
      if (inUse.has(key)) this.advKey_2_advObject.set(key, object);
      else object.onDisposeModule();
    }
  }

  private addTemplate(template: AdvTemplate, before: ReadonlyMap<string, ZVAdvObjectBase>): void {
    const { templateId, moduleName, args, type, loadType } = template;
    // The loader pairs the name of a module with the ad classes it can make; the first module that
    // lists the class is taken.
    const maker = [...ZVSdkModuleLoader.getSubAdModuleClassName()].find(([, classes]) => classes.includes(moduleName))?.[0];
    const module = maker && ZVSdkModuleLoader.getObjectByModuleName(maker);
    if (!module) {
      console.warn(`ZVAdvManager-initAdv: class ${moduleName} not found ,continue`);
      return;
    }
    this.templateId_2_advTemplate.set(templateId, template);
    const objects = new Set<ZVAdvObjectBase>();
    for (const arg of args) {
      // Class 'TestAd' with the argument 'a' gives 'TestAd_a'. Templates with the same class and
      // argument share one object, which keeps the type and load type of the template that made it
      // first.
      const key = `${moduleName}_${arg}`;
      let object = this.advKey_2_advObject.get(key) ?? before.get(key);
      if (!object) {
        object = module.createSubAdObj(moduleName, arg, type, key) ?? undefined;
        if (!object) continue;
        object.setLoadType(loadType);
        // The object isn't in `advKey_2_advObject` yet, so `onMainClassInitState` can't reach it
        // at this point; `connectToMain` hands it the current state directly.
        this.connectToMain(object);
      }
      this.advKey_2_advObject.set(key, object);
      // The set keeps a template from being listed twice when its `args` repeat a value.
      this.advKey_2_templateIdArray.set(key, [...new Set([...(this.advKey_2_templateIdArray.get(key) ?? []), templateId])]);
      objects.add(object);
    }
    this.templateId_2_advObjectArray.set(templateId, [...objects]);
  }

  /** Connects an ad with the object of its platform, which is made with the first of its ads. */
  private connectToMain(object: ZVAdvObjectBase): void {
    const name = object.getMainClassName();
    if (!name) return;
    let main = this.adMainName_2_obj.get(name);
    if (!main) {
      const maker = [...ZVSdkModuleLoader.getSubAdMainClassName()].find(([, className]) => className === name)?.[0];
      main = (maker && ZVSdkModuleLoader.getObjectByModuleName(maker)?.createMainAdObj()) || undefined;
      if (!main) return;
      this.adMainName_2_obj.set(name, main);
      main.onInitModule();
    }
    // Read after `onInitModule`, so a state that is settled during initialisation already counts
    // here.
    object.receiveInitState(main.initState);
  }
  onMainClassInitState(name: string, ready: boolean): void {
    for (const object of this.advKey_2_advObject.values()) if (object.getMainClassName() === name) object.receiveInitState(ready);
  }

  // ——— finding ads and templates

  getTemplateObjByTid(templateId: string): AdvTemplate | undefined {
    return this.templateId_2_advTemplate.get(templateId);
  }
  getAdvTypeByTemplateId(templateId: string): AdvType | undefined {
    return this.getTemplateObjByTid(templateId)?.type;
  }
  getRewardTypeByTemplateId(templateId: string): AdvTemplate['rewardType'] {
    return this.getTemplateObjByTid(templateId)?.rewardType;
  }
  getAdvObjsByTid(templateId: string): ZVAdvObjectBase[] {
    return this.templateId_2_advObjectArray.get(templateId) ?? [];
  }
  getAdvKeysByTemplateId(templateId: string): string[] {
    return this.getAdvObjsByTid(templateId).map(({ advKey }) => advKey);
  }
  getAdvObjectByAdvKey(advKey: string): ZVAdvObjectBase | undefined {
    return this.advKey_2_advObject.get(advKey);
  }
  /** Least milliseconds between two loads of an ad. */
  getRcdByAdvKey(advKey: string): number {
    // 0 means no pause: `preLoadAdv` then neither checks nor records the time of the load.
    return this.loadCds[advKey] ?? 0;
  }
  searchAdvTypeByAdvId(advId: string): AdvType | '' {
    return this.slotInfo.get(advId)?.type ?? '';
  }
  searchAdvGroupIdByAdvId(advId: string): string {
    return this.slotInfo.get(advId)?.groupId ?? '';
  }
}
