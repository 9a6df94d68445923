import { loader } from '../../../../engine/load/loader.ts';

/** All files of the hotel have these beginnings. They lie in its own folder, so that no battle lists them. */
const OWN = ['First/JsonDatas/', 'res/Scene/Hotel/', 'UIPanel/hotel/', 'UIRes/hotel/', 'Sound/hotel/'];

/** Where it is said which pictures lie in the hotel's atlas. */
export const HOTEL_ATLASES = 'hotel/fileconfig.json';

/** Says where the hotel's files lie, as seen from the tank game's page. */
export function mountHotel(): void {
  for (const folder of OWN) loader.mount(folder, `hotel/${folder}`);
}
