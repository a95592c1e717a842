// How the servers write amounts and times.

/** "1234.50" */
export const pesoText = (centavos: number) => (centavos / 100).toFixed(2);

/** "1,234.50" */
export const groupedPesos = (centavos: number) =>
  pesoText(centavos).replace(/\B(?=(\d{3})+\.)/g, ',');

/** "2026-05-17 09:30:00", in Manila. */
export const stamp = (time = new Date()) => time.toLocaleString('sv', { timeZone: 'Asia/Manila' });

/** "2026-05-17", in Manila. */
export const dayOf = (time: string | number) => stamp(new Date(time)).slice(0, 10);

/** Today, or so many days ahead. */
export const dayInManila = (later = 0) => dayOf(Date.now() + later * 86_400_000);
