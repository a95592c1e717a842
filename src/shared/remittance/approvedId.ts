import { useEffect } from 'react';
import { findOption, type Option } from '@/components/form/option';
import { recordsIn } from '@/core/api/recordsIn';
import { utcMidnight } from '@/core/dates';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import type { Photo } from '@/platform/photos';
import type { RemittanceClient } from './clients';
import { idTypeOptions } from './idFields';
import { type ApprovedId, type IdHolder, type IdService, remittanceIdRequests } from './idServices';
import type { IdType } from './ids';

export const toIdHolder = ({ fname, lname, mname = '', bdate }: RemittanceClient): IdHolder => ({
  fname,
  lname,
  mname,
  birthdate: bdate,
});

export type ApprovedIdOption = ApprovedId & { name: string; detail?: string };

/**
 * The IDs that the server holds for a person, as the options of a choice. It asks whenever the holder
 * changes, with `ask`, and with `whenBack` on return to the screen; without a holder it asks nothing.
 * Let a button wait while it is `busy`.
 */
export function useApprovedIds(
  service: IdService,
  holder: IdHolder | undefined,
  { refetchOnFocus }: { refetchOnFocus?: boolean } = {},
) {
  const { reply, ...list } = useQuery(service.ids, { body: holder, refetchOnFocus });
  const held = recordsIn(reply?.T_DATA);
  // The number tells two of one kind apart.
  const options = held.map(
    (id): ApprovedIdOption => ({ ...id, name: id.description ?? '', detail: id.number }),
  );
  return { ...list, options };
}

/** Drops a choice that a newer list no longer holds. */
export function useClearIfUnavailable(
  chosen: Option | undefined,
  options: readonly Option[],
  drop: () => void,
) {
  const isGone = chosen !== undefined && !findOption(options, chosen);
  useEffect(() => {
    if (isGone) drop();
  }, [isGone, drop]);
}

/** What a form of `idFields` holds. */
type NewId = { idType: IdType; idNumber: string; expiry: string; photo: Photo };

/**
 * A further ID: the `types` for `idFields`, and `register`, which uploads the photo and then sends the
 * registration. It shows a failure itself and then gives nothing. A registration with a method of its
 * own begins with `storePhoto`.
 */
export function useNewId(service: IdService) {
  const { reply, ...list } = useQuery(service.types);
  const upload = useRequest(remittanceIdRequests.uploadRemittanceImage);
  const add = useRequest(service.register);

  /** The fields by which a registration names the photo. */
  async function storePhoto({ uri }: Photo) {
    const stored = await upload.send({ uri });
    return stored && service.picture(stored.data);
  }

  /** `more` has the last word on a field. */
  async function register(
    holder: IdHolder,
    id: NewId,
    more: { transtype: string } & Record<string, unknown>,
  ) {
    const picture = await storePhoto(id.photo);
    if (!picture) return;
    return add.send({
      ...holder,
      idnumber: id.idNumber,
      idtype: id.idType.id,
      expiry: utcMidnight(id.expiry),
      ...picture,
      ...more,
    });
  }

  return { types: { ...list, options: idTypeOptions(reply?.T_DATA) }, register, storePhoto };
}
