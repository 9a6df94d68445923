/** What the hand can wear. Gloves are written "Grove" wherever a record or an event names them. */
export enum SkinType {
  Grove = 0,
  Hook = 1,
  Clock = 2,
}
