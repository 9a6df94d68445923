/*
 * Checks that a table answered with 404 holds up loading behind a notice with one visible button,
 * and that the same loading ends well once the button is pressed and the file can be had.
 */
import { expect, it, vi } from 'vitest';
import { loader } from '../../../../engine/load/loader.ts';
import { prepare } from '../testing/hotel.ts';
import { ConfigTables } from './ConfigTables.ts';
import { tableFile } from './files.ts';

it('nobody opens the hotel without one of its tables: he can only try again', async () => {
  await prepare();
  loader.forget(tableFile('roomData'));
  ConfigTables.roomData = {};
  // Kept from before the spy, so that other requests go out and don't land in the mock again.
  const { fetch } = window;
  const gone = vi
    .spyOn(window, 'fetch')
    .mockImplementation((...asked) =>
      String(asked[0]).includes('roomData')
        ? Promise.resolve(new Response(null, { status: 404 }))
        : fetch(...asked),
    );
  // Not awaited yet: it can't end before the button below is pressed.
  const isThere = ConfigTables.loadConfig();
  const buttons = () => [
    ...document.querySelectorAll<HTMLButtonElement>('.load-notice button:not([hidden])'),
  ];
  await vi.waitUntil(() => buttons().length > 0);
  expect(buttons().length).toBe(1);
  gone.mockRestore();
  buttons()[0]!.click();
  await isThere;
  expect(ConfigTables.roomData).toHaveProperty('zone1room2');
});
