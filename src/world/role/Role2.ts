import { NPCBase } from '@/world/actors/NPCBase';
import { Role } from './Role';

/** The sister's life: the same town, another figure. */
export class Role2 extends Role {}

NPCBase.registerNpcLogicEntity('role2', Role2);
