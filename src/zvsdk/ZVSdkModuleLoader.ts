import type { ZVModuleBase } from './modules/ZVModuleBase';
import { atEndOfRun } from './perRun';

export class ZVSdkModuleLoader {
  private static readonly moduleName_2_object = new Map<string, ZVModuleBase>();
  private static readonly moduleName_2_subAdvModuleClassName = new Map<string, string[]>();
  private static readonly moduleName_2_subAdvMainClassName = new Map<string, string>();

  /** Starts all modules, each followed by its sub-modules. One that fails doesn't keep the others from starting. */
  static initAllModules(first: readonly ZVModuleBase[]): ZVModuleBase[] {
    for (const module of first) {
      ZVSdkModuleLoader.moduleName_2_subAdvModuleClassName.set(module.className, module.getSubAdModuleClassName());
      ZVSdkModuleLoader.moduleName_2_subAdvMainClassName.set(module.className, module.getAdMainClassName());
    }
    const modules = first.flatMap((module) => [module, ...module.loadSubModules()]);
    for (const module of modules) {
      ZVSdkModuleLoader.moduleName_2_object.set(module.className, module);
      try {
        module.init();
      } catch (error) {
        console.error(`${module.className} did not start`, error);
      }
    }
    return modules;
  }

  static getObjectByModuleName(className: string): ZVModuleBase | undefined {
    return ZVSdkModuleLoader.moduleName_2_object.get(className);
  }
  /** The ad classes that each module can make, by its name. */
  static getSubAdModuleClassName(): ReadonlyMap<string, string[]> {
    return ZVSdkModuleLoader.moduleName_2_subAdvModuleClassName;
  }
  /** The main ad class of each module, by its name. */
  static getSubAdMainClassName(): ReadonlyMap<string, string> {
    return ZVSdkModuleLoader.moduleName_2_subAdvMainClassName;
  }
  static {
    atEndOfRun(() => {
      ZVSdkModuleLoader.moduleName_2_object.clear();
      ZVSdkModuleLoader.moduleName_2_subAdvModuleClassName.clear();
      ZVSdkModuleLoader.moduleName_2_subAdvMainClassName.clear();
    });
  }
}
