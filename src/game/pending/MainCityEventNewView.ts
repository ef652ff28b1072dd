/*
 * Registers a view that hands `BaseView` one fixed path and two flags, whatever parent, data,
 * position or index it is built with.
 */
import { registerView } from '../../core/registry.ts';
import type { Node } from '../../engine/Node.ts';
import { BaseView } from '../../ui/views/BaseView.ts';

declare module '../../core/registry.ts' {
  interface Views {
    MainCityEventNewView: typeof MainCityEventNewView;
  }
}

/** Somebody in the city who needs help. */
export class MainCityEventNewView extends BaseView {
  constructor(_parent: Node, _data: readonly object[], _x: number, _y: number, _index: number) {
    super('MainCityEvent/MainCityEventIconItem', false, true);
  }
  /**
   * Leaves the view as it was built; new data or a new position changes nothing.
   */
  refresh(_data: readonly object[], _x: number, _y: number): void {}
}
registerView('MainCityEventNewView', MainCityEventNewView);
