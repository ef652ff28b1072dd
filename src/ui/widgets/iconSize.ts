/** Side of an item's icon at its own size. */
export const ICON_SIZE = 94;
/** The height that a name below an icon takes. */
export const NAME_HEIGHT = 26;
