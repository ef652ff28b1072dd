import { Emitter } from '../../engine/Emitter.ts';
import type { BaseView } from './BaseView.ts';

/** What happens to screens, for the registries and the guide, which the views do not know. */
export const viewEvents = new Emitter<{
  /** A full view has opened. */
  opened: BaseView;
  /** A pop-up begins to open; it has opened. */
  popupOpening: BaseView;
  popupOpened: BaseView;
  closed: BaseView;
  popupClosed: BaseView;
}>();
