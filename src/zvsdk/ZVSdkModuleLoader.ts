import type { ZVModuleBase } from './ZVModuleBase';

/** Sub-modules follow their module. One that fails to start does not keep the others from it. */
export function loadModules(first: readonly ZVModuleBase[]): ZVModuleBase[] {
  const modules = first.flatMap((module) => [module, ...module.loadSubModules()]);
  for (const module of modules) {
    try {
      module.init();
    } catch (error) {
      console.error(`${module.className} did not start`, error);
    }
  }
  return modules;
}
