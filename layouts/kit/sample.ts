/**
 * What a picture of the scene shows where the game would fill it, by field: properties, a call with the node,
 * or for a list one sample for each of its cells. It never reaches the game.
 */
export interface Sample {
  [field: string]: object | ((node: never) => void) | Sample[];
}
