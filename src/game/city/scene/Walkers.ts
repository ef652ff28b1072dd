import { getInstance } from '../../../core/registry.ts';
import type { Node } from '../../../engine/Node.ts';
import { SPECIAL } from './MainCityDbService.ts';
import { MainCityRenwu } from './MainCityRenwu.ts';

/** Sends people into the city; those far away walk behind the buildings there. */
export function sendWalkers(near: Node, far: Node): void {
  const people = getInstance('MainCityDbService');
  const walkers = [...people.PersonArr.map((info) => new MainCityRenwu(info.index, info)), new MainCityRenwu(SPECIAL)];
  for (const walker of walkers) {
    (walker.personInfo?.isSuoFang ? far : near).addChild(walker.db);
    walker.initNew();
  }
  people.pushList = walkers.map(({ db }) => db);
}
