/*
 * Shows part of the user's network as a tree that can be dragged and zoomed, starting at the
 * session's own `regcode`. Each change of tree goes through `showTree`: the first load, reloads,
 * the search, "View More Members" and "Back" all hand it a trail of codes. Pressing a member opens
 * a dialog with their points, and pressing a vacancy starts `AddMember`, which reloads the tree
 * after a success.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { EmptyState } from '@/components/lists/EmptyState';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { alert } from '@/platform/alert';
import { requests } from '../requests';
import { AddMember } from './AddMember';
import { PanZoomView } from './PanZoomView';
import { type Downline, nameOf, treeOf, type Vacancy } from './rules';
import { TreeNode } from './TreeNode';

/** Account codes: the member at the top of the tree, then those to whom "Back" returns. */
type Trail = readonly string[];

export function Genealogy() {
  const { regcode } = useSelector(selectSessionCredentials);
  const genealogy = useRequest(requests.GenealogyList);
  // Trail and members change in one update, so a tree is never built from the top of one request
  // and the members of another.
  const [shown, setShown] = useState({ trail: [regcode] as Trail, members: [] as Downline[] });
  const [viewed, setViewed] = useState<Downline>();
  const [vacancy, setVacancy] = useState<Vacancy>();
  const form = useForm([{ key: 'code', label: 'Search Regcode', autoCapitalize: 'characters' }]);
  const { trail, members } = shown;
  // For the trail C, B, A, `top` is C and `above` is B, A. "Back" then shows B and still has A to
  // return to.
  const [top, ...above] = trail;
  const tree = treeOf(members, top);

  /** `next[0]` is the top of the new tree. The old tree stays until the new one has arrived. */
  async function showTree(next: Trail) {
    // The dialog belongs to the old tree, so it closes before the request starts.
    setViewed(undefined);
    const members = await genealogy.send({ regcode: next[0] });
    // Without a reply the trail stays too, so a reload asks for the same top as before.
    if (!members) return;
    if (treeOf(members, next[0])) setShown({ trail: next, members });
    else alert('Error!', `Can't generate geneology on this regcode ${next[0]}.`);
  }

  const reload = () => showTree(trail);
  // `reload` is a new function on each render. The effect event lets the effect call it without
  // naming it as a dependency, so the load runs on mount only.
  const onMount = useEffectEvent(reload);
  useEffect(() => void onMount(), []);

  const search = () =>
    form.submit(({ code }) => {
      // Only members in the loaded list can be found. The match goes to the front of the trail, so
      // that "Back" returns to the present tree.
      if (members.some(({ reg_code }) => reg_code === code)) return showTree([code, ...trail]);
      // Without a tree there is no downline to compare with, so this message would be misleading.
      if (tree) alert('Error!', 'This regcode is not in your downline.');
    });

  // A member lower in the tree can become its top; the top itself can only lead back.
  function memberButtons({ reg_code }: Downline) {
    if (reg_code !== top)
      return [
        {
          label: 'View More Members',
          primary: true,
          onPress: () => showTree([reg_code, ...trail]),
        },
      ];
    // The trail began with the session's own code, so nothing lies above it to go back to.
    return top === regcode
      ? []
      : [{ label: 'Back', primary: true, onPress: () => showTree(above) }];
  }

  const close = () => setViewed(undefined);

  // The key on `PanZoomView` resets position and zoom when the top changes, while a reload of the
  // same tree keeps them. `EmptyState` waits until no request is running, and its `refetch`
  // repeats the load for the current trail.
  return (
    <ScreenLayout title="My Genealogy" scroll={false} busy={genealogy.busy}>
      <View style={styles.search}>
        <Form form={form} onSubmit={search} style={styles.field} />
        <Button label="" icon="search" name="Search" onPress={search} />
      </View>
      {tree ? (
        <PanZoomView key={top} style={styles.area}>
          <TreeNode node={tree} onMember={setViewed} onVacancy={setVacancy} />
        </PanZoomView>
      ) : genealogy.busy ? null : (
        <EmptyState query={{ error: true, refetch: reload }} contents="your genealogy" />
      )}
      {viewed ? (
        <Dialog
          title="Member Points"
          message={nameOf(viewed)}
          onClose={close}
          buttons={[...memberButtons(viewed), { label: 'Close', onPress: close }]}
        >
          <DetailRows
            rows={[
              ['Regcode', viewed.reg_code],
              ['L_Points', viewed.l_points],
              ['R_Points', viewed.r_points],
            ]}
          />
        </Dialog>
      ) : null}
      {vacancy ? (
        <AddMember vacancy={vacancy} onEnd={() => setVacancy(undefined)} onAdded={reload} />
      ) : null}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', gap: 8 },
  field: { flex: 1 },
  // Cancels the page's padding, so that the tree extends to the edges of the screen.
  area: { flex: 1, marginHorizontal: -20 },
});
