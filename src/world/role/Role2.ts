import { NPCBase } from '@/world/actors/NPCBase';
import { Role } from './Role';

/** The player's figure in the sister's life. */
export class Role2 extends Role {}

NPCBase.registerNpcLogicEntity('role2', Role2);
