// The browser phone: to the application and the bank, an Android phone like any other.
const INSTALLATION_ID = 'phone:id';

export const platformName = 'android';
export const model = 'Browser phone';
export const brand = 'Demonstration';
export const manufacturer = 'Demonstration';
export const osVersion = '15';
export const apiLevel = 35;
export const deviceName = 'My browser phone';

const makeId = () => {
  const id = crypto.randomUUID();
  localStorage.setItem(INSTALLATION_ID, id);
  return id;
};

export const getUniqueId = async () => localStorage.getItem(INSTALLATION_ID) ?? makeId();

export const isRooted = async () => false;
