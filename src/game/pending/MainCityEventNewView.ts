import { registerView } from '../../core/registry.ts';
import { Node } from '../../engine/Node.ts';

declare module '../../core/registry.ts' {
  interface Views {
    MainCityEventNewView: typeof MainCityEventNewView;
  }
}

/** Somebody in the city who needs help. */
export class MainCityEventNewView extends Node {
  constructor(_parent: Node, _data: readonly object[], _x: number, _y: number, _index: number) {
    super();
  }
  refresh(_data: readonly object[], _x: number, _y: number): void {}
}
registerView('MainCityEventNewView', MainCityEventNewView);
