import { BuildingBase } from '@/world/actors/BuildingBase';

/** 老轰's cart. He himself sits below it. */
class BuildingFireworksSaler extends BuildingBase {}
BuildingBase.registerNpcLogicEntity('BuildingFireworksSaler', BuildingFireworksSaler);
