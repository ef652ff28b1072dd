/** The skip id of the recruit board. */
export const TO_TOTEM_RECRUIT = 4120;
