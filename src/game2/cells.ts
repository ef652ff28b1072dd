// Their lists, for the scenes.
import '../ui/list/ABaseList.ts';

/** The flat cell bases of the second package, made from the scenes. */
export * from '../../generated/scenes/cells2.ts';
