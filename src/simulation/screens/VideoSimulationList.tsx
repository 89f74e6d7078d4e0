/*
 * Shows the simulation library under category tabs, with the chosen category split into rows. The
 * data and its reload come from `useSimulationLibrary`, and the screen itself holds just the
 * pressed tab and a mark that the view was tracked. The category in force feeds the tabs, the
 * grouping and the tracking alike. Pressing a simulation opens its course roadmap, and a row that
 * holds back some of its simulations offers the full list.
 */
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { getTranslated } from '@/core/contentTranslation'
import { useLegacyNavigation } from '@/navigation/useLegacyRoute'
import { LibraryPage } from '../components/LibraryPage'
import { SimulationCategoryTabs } from '../components/SimulationCategoryTabs'
import { SimulationGroupSection } from '../components/SimulationGroupSection'
import { useSimulationLibrary } from '../hooks/useSimulationLibrary'
import {
  groupSimulations,
  type SimulationCategory,
  type SimulationListItem,
  type SimulationSubcategory,
} from '../model/libraryLists'
import { useVideoSimulationTracking } from '../useVideoSimulationTracking'

/** All simulations: a tab for each category, a row for each subcategory. */
export function VideoSimulationList() {
  const { t } = useTranslation('video')
  const navigation = useLegacyNavigation()
  const state = useSimulationLibrary()
  // Until the library is there, all three are empty lists, so the code below needs no checks for
  // null.
  const { categories = [], subcategories = [], simulations = [] } = state.library ?? {}
  const [chosenId, setChosenId] = useState<string | null>(null)
  // The first category counts as chosen until a tab is pressed. It is derived on each render and
  // not stored, because the categories can arrive after the first one; with no categories it is
  // null.
  const categoryId = chosenId ?? categories[0]?.id ?? null
  const { trackListView, trackListCategoryChange, trackListSimulationClick } = useVideoSimulationTracking()

  const isViewTracked = useRef(false)
  useEffect(() => {
    // Waits for the first simulations, so that an empty library is not reported as a view. After
    // that the ref keeps a reload or a change of tab from reporting a second one.
    if (isViewTracked.current || simulations.length === 0) return
    isViewTracked.current = true
    trackListView(simulations.length, categoryId)
  }, [simulations.length, categoryId, trackListView])

  const choose = ({ id, name }: SimulationCategory) => {
    // Pressing the open tab again neither tracks nor reloads. `categoryId` still names the
    // category being left here, so the tracking gets both the old and the new one.
    if (id !== categoryId) {
      trackListCategoryChange(categoryId, id, name || 'Unknown')
      state.reload()
    }
    setChosenId(id)
  }
  const open = (item: SimulationListItem) => {
    trackListSimulationClick(item.id, item.title, item.categoryId, item.subcategoryId)
    navigation.navigate('CourseRoadmap', { courseId: item.courseId, returnTo: 'VideoSimulationList' })
  }
  // Null is the group without a subcategory. It travels with no id and the name `Others`, a word
  // that the detail screen recognizes and translates.
  const seeAll = (subcategory: SimulationSubcategory | null) =>
    navigation.navigate('VideoSimulationSubcategoryDetail', {
      subcategoryId: subcategory?.id,
      subcategoryName: subcategory?.name || 'Others',
      categoryId: categoryId ?? undefined,
    })

  return (
    <LibraryPage
      title={t('library.title')}
      navigation={navigation}
      state={state}
      tabs={
        <SimulationCategoryTabs
          categories={categories}
          selectedCategoryId={categoryId}
          onCategoryChange={choose}
        />
      }
      testID="screen-video-simulation-list"
    >
      {groupSimulations(simulations, subcategories, categoryId).map(({ subcategory, ...group }) => (
        <SimulationGroupSection
          key={subcategory?.id ?? 'others'}
          label={subcategory ? getTranslated(subcategory.name, subcategory.name_i18n) : t('library.others')}
          simulations={group.simulations}
          onSimulationPress={open}
          onSeeAllPress={
            group.allSimulations.length > group.simulations.length ? () => seeAll(subcategory) : undefined
          }
        />
      ))}
    </LibraryPage>
  )
}
