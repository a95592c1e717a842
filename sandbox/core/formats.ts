/** Formats an amount as "1234.50". */
export const formatPesos = (centavos: number) => (centavos / 100).toFixed(2);

/** Formats an amount as "1,234.50". */
export const formatPesosWithCommas = (centavos: number) =>
  formatPesos(centavos).replace(/\B(?=(\d{3})+\.)/g, ',');

/** Formats a time as "2026-05-17 09:30:00", in Manila. */
export const manilaDateTime = (time = new Date()) =>
  time.toLocaleString('sv', { timeZone: 'Asia/Manila' });

/** Formats the day in Manila as "2026-05-17". */
export const manilaDate = (time: string | number) => manilaDateTime(new Date(time)).slice(0, 10);

export const daysFromToday = (later = 0) => manilaDate(Date.now() + later * 86_400_000);
