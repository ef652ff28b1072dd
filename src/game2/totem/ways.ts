/** Ours: the route of the bag that leads to the recruit board. */
export const TO_TOTEM_RECRUIT = 4120;
