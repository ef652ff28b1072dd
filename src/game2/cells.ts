// Scenes name this widget, so it has to be registered before the first cell is built.
import '../ui/list/ABaseList.ts';

/** The flat cell bases of the second package, made from the scenes. */
export * from '../../generated/scenes/cells2.ts';
