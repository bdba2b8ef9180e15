import { BoardMenus, type Menu } from '../BoardMenus';

/** The board as it hung before there were prizes. */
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
