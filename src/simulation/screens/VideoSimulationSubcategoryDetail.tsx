/*
 * Lists the simulations that belong to the selection in the route, in labelled sections. The same
 * route parameters go to the library hook and to `getSimulationSections`, and the sections then
 * supply the count, the tracking and the rows. Until the library is there the sections are empty,
 * and the title has to come from the route.
 */
import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { getTranslated } from '@/core/contentTranslation'
import { coerceVideoSimulationSubcategoryParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { LibraryPage } from '../components/LibraryPage'
import { SimulationGroupSection } from '../components/SimulationGroupSection'
import { useSimulationLibrary } from '../hooks/useSimulationLibrary'
import {
  getSimulationSections,
  type SimulationCategory,
  type SimulationListItem,
} from '../model/libraryLists'
import { useVideoSimulationTracking } from '../useVideoSimulationTracking'

/**
 * The filter drops a missing emoji or an empty name, so the label gets no stray space at either
 * end.
 */
const labelOf = (shelf: SimulationCategory) =>
  [shelf.emoji, getTranslated(shelf.name, shelf.name_i18n)].filter(Boolean).join(' ')

/** Every simulation of a subcategory, of a category, or of the whole library. */
export function VideoSimulationSubcategoryDetail() {
  const { t } = useTranslation('video')
  const { navigation, route } = useLegacyRoute(
    'VideoSimulationSubcategoryDetail',
    coerceVideoSimulationSubcategoryParams,
  )
  const { subcategoryId, subcategoryName } = route.params
  const state = useSimulationLibrary(route.params)
  const sections = state.library ? getSimulationSections(state.library, route.params) : []
  // Added up over the sections: two of them with 3 and 5 items give 8. While the library loads it
  // is 0, which holds the tracking back.
  const count = sections.reduce((sum, { items }) => sum + items.length, 0)
  const { trackSubcategoryView, trackSubcategorySimulationClick } = useVideoSimulationTracking()

  const isViewTracked = useRef(false)
  useEffect(() => {
    // One view for each mount, sent when there is something to see; later changes of the count
    // send nothing more.
    if (isViewTracked.current || count === 0) return
    isViewTracked.current = true
    trackSubcategoryView(subcategoryId ?? 'others', subcategoryName, count)
  }, [count, subcategoryId, subcategoryName, trackSubcategoryView])

  const open = (item: SimulationListItem) => {
    trackSubcategorySimulationClick(item.id, item.title, subcategoryId ?? 'others')
    // The return target is the list of all simulations, not this page, just as when the list
    // itself opens a roadmap.
    navigation.navigate('CourseRoadmap', { courseId: item.courseId, returnTo: 'VideoSimulationList' })
  }

  // The name travels in English.
  const subcategory = state.library?.subcategories.find(({ id }) => id === subcategoryId)
  // `Others` is the fixed word that the list sends for simulations without a subcategory, so it is
  // compared as it stands and only then translated.
  const given = subcategoryName === 'Others' ? t('library.others') : subcategoryName
  // The library's translated name comes first. If the library is not there yet, or does not know
  // the id, the name from the route is used, and an empty or missing name gives way to the general
  // title.
  const title =
    (subcategory ? getTranslated(subcategory.name, subcategory.name_i18n) : given) || t('library.simulations')
  return (
    <LibraryPage
      title={title}
      navigation={navigation}
      state={state}
      testID="screen-video-simulation-subcategory"
    >
      {sections.map(({ shelf, items }) => (
        <SimulationGroupSection
          key={shelf?.id ?? 'others'}
          isSmall
          label={shelf ? labelOf(shelf) : t('library.others')}
          simulations={items}
          onSimulationPress={open}
        />
      ))}
    </LibraryPage>
  )
}
