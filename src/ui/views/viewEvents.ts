import { Emitter } from '../../engine/Emitter.ts';
import type { BaseView } from './BaseView.ts';

/** Tells that views open and close, to modules that the views can't import, such as `ViewControl`. */
export const viewEvents = new Emitter<{
  /** A full view has opened. */
  opened: BaseView;
  /** A pop-up begins to open. `popupOpened` follows once it is filled. */
  popupOpening: BaseView;
  popupOpened: BaseView;
  closed: BaseView;
  popupClosed: BaseView;
}>();
