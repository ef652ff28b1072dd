// Their lists, for the scenes.
import './list/ABaseList.ts';

/** The flat cell bases of the first package, made from the scenes. */
export * from '../../generated/scenes/cells.ts';
