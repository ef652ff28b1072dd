/** The flat cell bases of the first package, made from the scenes. */
export * from '../../generated/scenes/cells.ts';
