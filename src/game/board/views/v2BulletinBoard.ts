import { BoardMenus, type Menu } from '../BoardMenus';

/** An early form of the board, without contest and gifts. */
export class v2BulletinBoard extends BoardMenus {
  override readonly menus: readonly Menu[] = [
    [
      ['居民委托', 'nodeContent12'],
      ['永兴之光', 'nodeContent11'],
      ['永兴新区', 'nodeContent13'],
    ],
    [],
  ];
}
