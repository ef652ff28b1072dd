import type { Scenes } from '../../../generated/scenes/fields.ts';
import { SceneView } from '../../engine/scene.ts';
import { BaseItem } from './BaseItem.ts';
import { BaseSmallPanel, type PanelOptions } from './BaseSmallPanel.ts';
import { BaseView } from './BaseView.ts';
import type { DataArgument } from './hooks.ts';
// Scenes name these widgets and scripts, so they have to be registered before the first scene is built.
import '../BtnScript.ts';
import '../list/ABaseList.ts';
import '../list/EmptyNotice.ts';
import '../widgets/BitmapFontUi.ts';

/** Keeps full views from overriding `initData`, which only pop-ups have: a full view is filled in `init`. */
type FullView<Data> = BaseView<Data> & { initData?: never };

/**
 * Bases that already have a scene's nodes as typed fields:
 *
 *     class PackUi extends sceneView('Pack/Pack')<TabIndex> {
 *       override init(tab: TabIndex): void { this.x_capacity.text = '12/500'; }
 *     }
 *
 * The type in angle brackets is that of `this.data`, with which the view is opened. Without it, the view takes no data.
 * The fields are there as soon as the view is constructed; never declare them again.
 */
export function sceneView<K extends keyof Scenes>(
  scene: K,
  isGuide = true,
  isSmall = false,
): new <Data = undefined>() => FullView<Data> & Scenes[K] {
  return class extends BaseView {
    constructor() {
      super(scene, isGuide, isSmall);
    }
  } as never;
}

export function smallPanel<K extends keyof Scenes>(
  scene: K,
  options?: PanelOptions,
): new <Data = undefined>(
  ...data: DataArgument<Data>
) => BaseSmallPanel<Data> & Scenes[K] {
  return class extends BaseSmallPanel {
    constructor(data?: unknown) {
      super(scene, data, options);
    }
  } as never;
}

export function sceneItem<K extends keyof Scenes>(scene: K): new <Data = unknown>() => BaseItem<Data> & Scenes[K] {
  return class extends BaseItem {
    constructor() {
      super(scene);
    }
  } as never;
}

/** The base of a widget with a scene of its own. */
export function sceneNode<K extends keyof Scenes>(scene: K): new () => SceneView & Scenes[K] {
  return class extends SceneView {
    constructor() {
      super(scene);
    }
  } as never;
}
