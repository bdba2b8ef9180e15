import { type Modules, registerViews } from './register';

/* Registers the views that a new player doesn't need at once: all that `features.ts` doesn't name, such as the parts of dialogs and of the phone. */

registerViews(
  import.meta.glob<Modules[string]>(
    ['./game/*/views/{v[A-Z0-9],Test,mapEditor}*.ts', '!./game/*/views/v*Dialog*.ts', '!./game/*/views/*.prefab.ts', '!./game/*/views/*.test.ts'],
    { eager: true },
  ),
);
