import { HotelCleaner } from './characters/HotelCleaner.ts';
import { HotelGuest } from './characters/HotelGuest.ts';
import { BoostProps } from './facilities/BoostProps.ts';
import { CleanerStation } from './facilities/CleanerStation.ts';
import { HotelRoom } from './facilities/HotelRoom.ts';
import { HotelToilet } from './facilities/HotelToilet.ts';
import { HotelZone } from './facilities/HotelZone.ts';
import { ParkingLot } from './facilities/ParkingLot.ts';
import { ReceptionDesk } from './facilities/ReceptionDesk.ts';
import type { Cast } from './facilities/roles.ts';
import { Storeroom } from './facilities/Storeroom.ts';
import { VipCustomerSite } from './facilities/VipCustomerSite.ts';

/** The class that brings each kind of facility and person to life. */
export const CAST: Cast = {
  zone: HotelZone,
  room: HotelRoom,
  toilet: HotelToilet,
  post: CleanerStation,
  desk: ReceptionDesk,
  parking: ParkingLot,
  storeroom: Storeroom,
  vip: VipCustomerSite,
  boosts: BoostProps,
  guest: HotelGuest,
  cleaner: HotelCleaner,
};
