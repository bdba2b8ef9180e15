import { type Modules, registerViews } from './register';

/* What is shown in dialogs, on the phone, and over the town once there is something to do: all views that `features.ts` does not name. */

registerViews(
  import.meta.glob<Modules[string]>(
    ['./game/*/views/{v[A-Z0-9],Test,mapEditor}*.ts', '!./game/*/views/v*Dialog*.ts', '!./game/*/views/*.prefab.ts', '!./game/*/views/*.test.ts'],
    { eager: true },
  ),
);
