import { Emitter } from '../../engine/Emitter.ts';
import type { BaseView } from './BaseView.ts';

/** Tells the frame and the guide, which views can't import, that views open and close. */
export const viewEvents = new Emitter<{
  /** A full view has opened. */
  opened: BaseView;
  /** A pop-up begins to open. `popupOpened` follows once it is filled. */
  popupOpening: BaseView;
  popupOpened: BaseView;
  closed: BaseView;
  popupClosed: BaseView;
}>();
